declare module 'virtual:svg-sprite' {}
