/*
 * Buttons for the pages of `webmine`, with sample ids and searches already in their routes. The
 * app's name becomes the first part of the host name, so the entries for `webtestmine` open the
 * test build at an origin of its own. An entry without a route, such as the teacher space, opens
 * the app's root. The windows marked `isForSignIn` close by themselves after a sign-in.
 */
import type { AppWindow } from './types.ts'

/**
 * Values after the hash reach the page's own router, not the server. Course 42 appears in three
 * entries: its report, its classes and its information. `bizType` tells the netdisks apart on one
 * shared route: 2 opens saving to Baidu Netdisk and 4 to OneDrive.
 */
export default [
  { title: 'Workbench', app: 'webmine', route: '#/workbench/index', width: 1280, height: 720 },
  { title: 'Teacher space', app: 'webmine', width: 1200, height: 720 },
  { title: 'Resource center', app: 'webmine', route: '#/resource-center/personal', width: 1280, height: 760 },
  { title: 'School space', app: 'webmine', route: '#/school-space', width: 1280, height: 720 },
  { title: 'Teacher homepage', app: 'webmine', route: '#/teacher-home?teacherId=1004&schoolId=11', width: 1280, height: 760 },
  { title: 'Creation', app: 'webmine', route: '#/creation/home', width: 1200, height: 760 },
  { title: 'Timetables', app: 'webmine', route: '#/schedule', width: 1280, height: 720 },
  { title: 'Course report', app: 'webmine', route: '#/webview/course/42/report', width: 1100, height: 700 },
  { title: 'Homework', app: 'webmine', route: '#/homework', width: 1280, height: 720 },
  { title: 'Homework recycle bin', app: 'webmine', route: '#/homework/recycle', width: 1280, height: 720 },
  { title: 'Course: classes', app: 'webmine', route: '#/webview/course/42', width: 1100, height: 700 },
  { title: 'Course information', app: 'webmine', route: '#/webview/course/42/management', width: 1100, height: 700 },
  { title: 'Search', app: 'webmine', route: '#/aiSearch?search=数学', width: 1280, height: 720 },
  { title: 'Save to my drive', app: 'webmine', route: '#/cloudSpace/saveMyCloudDisk', width: 1000, height: 640 },
  { title: 'Save to Baidu Netdisk', app: 'webmine', route: '#/cloudSpace/saveNetDrive?bizType=2', width: 1000, height: 640 },
  { title: 'Save to OneDrive', app: 'webmine', route: '#/cloudSpace/saveNetDrive?bizType=4', width: 1000, height: 640 },
  { title: 'Not signed in', app: 'webmine', route: '#/auth/notLogin', width: 900, height: 600, isForSignIn: true },
  { title: 'Not signed in (en)', app: 'webmine', route: '#/auth/notInterLogin', width: 900, height: 600, isForSignIn: true },
  { title: 'Workbench, test build', app: 'webtestmine', route: '#/workbench/index', width: 1280, height: 720 },
  { title: 'Resource center, test build', app: 'webtestmine', route: '#/resource-center/platform', width: 1280, height: 760 },
] satisfies AppWindow[]
