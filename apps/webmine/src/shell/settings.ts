/**
 * Settings of the build, from `.env.MODE`. A setting that is empty, blank or still a template's "YOUR_…"
 * counts as missing; what needs it is off.
 */
function read(name: string): string {
  const value = String(import.meta.env[name] ?? '').trim()
  return value.startsWith('YOUR_') ? '' : value
}

/** "{domain}" stands for the page's own domain behind its first label. */
function readSite(name: string): string {
  return read(name).replace('{domain}', location.host.replace(/^[^.]*\./, ''))
}

export const settings = {
  /** Origin of the back end; "/api" follows. */
  apiOrigin: read('VITE_API_ORIGIN'),
  requestTimeoutMs: Number(read('VITE_REQUEST_TIMEOUT_MS')) || 30_000,
  credentialKey: read('VITE_CREDENTIAL_KEY'),
  credentialIv: read('VITE_CREDENTIAL_IV'),
  /** Opens what the sign-in app has written onto USB drives; the same as there. */
  accountHistoryKey: read('VITE_ACCOUNT_HISTORY_KEY'),
  bodyKey: read('VITE_BODY_KEY'),
  passwordSalt: read('VITE_PASSWORD_SALT'),
  /** Address of the object storage; empty where region and bucket give it. */
  storageEndpoint: read('VITE_STORAGE_ENDPOINT'),
  /** Origin of the platform's way to Baidu Netdisk; "/other-api" follows. */
  baiduProxyOrigin: read('VITE_BAIDU_PROXY_ORIGIN'),
  /** Baidu Netdisk's own service; "/rest" follows. */
  baiduApiRoot: read('VITE_BAIDU_API_ROOT'),
  /** The pages that open its share links. */
  baiduShareUrl: read('VITE_BAIDU_SHARE_URL'),
  /** Google's upload service; "/upload/drive" follows. */
  googleUploadRoot: read('VITE_GOOGLE_UPLOAD_ROOT'),
  /** Lets the teacher pick files of a Google Drive: Google's script, and by what it knows this platform. */
  googlePicker: {
    loaderUrl: read('VITE_GOOGLE_LOADER_URL'),
    apiKey: read('VITE_GOOGLE_API_KEY'),
    clientId: read('VITE_GOOGLE_CLIENT_ID'),
    appId: read('VITE_GOOGLE_APP_ID'),
  },
  /** Microsoft's service for files, up to and with its version. */
  graphRoot: read('VITE_GRAPH_ROOT'),
  /** Origin of the weather service; "/api" follows. */
  weatherOrigin: read('VITE_WEATHER_ORIGIN'),
  /** Whether the partner's homework app lets teachers in by their session here. */
  signsInToPartner: read('VITE_SIGNS_IN_TO_PARTNER') === 'true',
  /** Where that app lives. Only these origins get the session then; without any its address alone tells the app. */
  partnerOrigins: read('VITE_PARTNER_ORIGINS').split(/[\s,]+/).filter(Boolean),
  /** Shown for a teacher without a picture. */
  defaultAvatarUrl: read('VITE_DEFAULT_AVATAR_URL'),
  /** Origin of the platform's pictures and other static files. */
  staticFilesUrl: read('VITE_STATIC_FILES_URL'),
  /** Address of the presentation that blank courseware begins with. */
  blankCoursewareUrl: read('VITE_BLANK_COURSEWARE_URL'),
  /** Base address of the lesson-preparation app up to and with its "#"; a host may name another. */
  lessonAppUrl: read('VITE_LESSON_APP_URL'),
  /** The same of the resource site. */
  resourceSiteUrl: readSite('VITE_RESOURCE_SITE_URL'),
  /** Opens the messages that the resource site and this app exchange; 18 characters. */
  resourceSiteKey: read('VITE_RESOURCE_SITE_KEY'),
  /** The one origin by which the resource site may know this app. When empty it may also name the page's own, or none. */
  appOrigin: readSite('VITE_APP_ORIGIN'),
  /** Systems that the school space leads to: the school's back office, its resources, and the control of its devices. */
  schoolOfficeUrl: readSite('VITE_SCHOOL_OFFICE_URL'),
  schoolResourcesUrl: readSite('VITE_SCHOOL_RESOURCES_URL'),
  iotControlUrl: readSite('VITE_IOT_CONTROL_URL'),
  exerciseAppOrigin: read('VITE_EXERCISE_APP_ORIGIN'),
  aiAssistantUrl: read('VITE_AI_ASSISTANT_URL'),
  /** Base address of the agreements that people sign in under; "/protocol" follows. */
  documentServer: read('VITE_DOCUMENT_SERVER'),
  /** The teacher, the school and the host name for whom the assistant is already open. */
  aiCreation: {
    userId: read('VITE_AI_CREATION_USER_ID'),
    telephone: read('VITE_AI_CREATION_TELEPHONE'),
    schoolId: read('VITE_AI_CREATION_SCHOOL_ID'),
    host: read('VITE_AI_CREATION_HOST'),
  },
  showDebugTools: read('VITE_SHOW_DEBUG_TOOLS') === 'true',
}

type RequiredSetting =
  | 'credentialKey' | 'credentialIv' | 'bodyKey' | 'passwordSalt' | 'accountHistoryKey'
  | 'baiduProxyOrigin' | 'baiduApiRoot' | 'googleUploadRoot' | 'graphRoot'

/** For what has no value to fall back to. */
export function requireSetting(name: RequiredSetting): string {
  if (!settings[name]) throw new Error(`The build lacks its setting "${name}"`)
  return settings[name]
}
