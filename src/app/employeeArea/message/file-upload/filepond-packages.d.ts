/**
 * Gives whatever is imported from this package the type `any`.
 */
declare module 'filepond-plugin-media-preview';
