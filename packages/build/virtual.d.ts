declare module 'virtual:svg-sprite' {}
declare module 'virtual:svg-sprite/*' {}
