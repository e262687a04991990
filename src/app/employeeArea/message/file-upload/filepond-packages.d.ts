declare module 'filepond-plugin-media-preview';
declare module 'filepond-plugin-pdf-preview';
