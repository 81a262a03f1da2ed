/**
 * Lets TypeScript accept imports of stylesheets, whose contents it types as `any`.
 */
declare module '*.css';
