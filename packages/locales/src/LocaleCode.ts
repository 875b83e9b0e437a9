/** The languages that the apps refer to. Their texts may hold more. */
export enum LocaleCode {
  AR_SA = 'ar-SA',
  BN_BD = 'bn-BD',
  EN_US = 'en-US',
  ES_ES = 'es-ES',
  FR_FR = 'fr-FR',
  HI_IN = 'hi-IN',
  ID_ID = 'id-ID',
  JA_JP = 'ja-JP',
  KO_KR = 'ko-KR',
  MS_MY = 'ms-MY',
  RU_RU = 'ru-RU',
  TH_TH = 'th-TH',
  VI_VN = 'vi-VN',
  ZH_CN = 'zh-CN',
  ZH_TW = 'zh-TW',
}
