/**
 * Lets style sheets be imported for their effect; they export nothing.
 */
declare module '*.css' {}
