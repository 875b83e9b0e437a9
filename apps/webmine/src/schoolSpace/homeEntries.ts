import { settings } from '../shell/settings'
import groupPrepare from './pictures/icon-group-prepare-course.svg'
import iot from './pictures/icon-iot.svg'
import groups from './pictures/icon-prepare-course-group-manage.svg'
import resources from './pictures/icon-prepare-course-resource-manage.svg'
import schoolResource from './pictures/icon-school-resource.svg'
import teacherSpace from './pictures/icon-teacher-space.svg'
import study from './pictures/icon-teacher-study.svg'
import evaluation from './pictures/icon-view-eval-course.svg'

interface HomeEntry {
  name: string
  picture: string
  /** A system outside the app. */
  address?: string
  routeName?: string
}

/** A system that the deployment doesn't have has no entry. */
export const homeEntries: HomeEntry[] = [
  { name: '校本资源', picture: schoolResource, address: settings.schoolResourcesUrl },
  { name: '物联集控', picture: iot, address: settings.iotControlUrl },
  { name: '教师空间', picture: teacherSpace, routeName: 'TeacherSpace' },
].filter(({ address, routeName }) => address || routeName)

export const researchCards = [
  { title: '备课组', subtitle: '智慧无边界', picture: groups, routeName: 'SchoolSpaceCoursePrepareGroup', colour: '#0d6fd8', ground: '#e8f3ff' },
  { title: '集体备课', subtitle: '共创多彩课堂', picture: groupPrepare, routeName: 'SchoolSpaceGroupPrepareCourse', colour: '#0c7a5a', ground: '#e6f8f0' },
  { title: '听课评课', subtitle: '洞察教学细节', picture: evaluation, routeName: 'SchoolSpaceListenEvaluateCourse', colour: '#a8500f', ground: '#fff2e5' },
  { title: '集备资源', subtitle: '共享协作成果', picture: resources, routeName: 'SchoolSpaceGroupPrepareResource', colour: '#5a3fd0', ground: '#f0edff' },
  { title: '教师研修', subtitle: '开启专业提升新征程', picture: study, routeName: 'SchoolSpaceTeacherStudy', colour: '#b5374f', ground: '#ffeef0' },
]
