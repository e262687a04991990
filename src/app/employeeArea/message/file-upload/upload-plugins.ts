/*
 * Registers the plugins with FilePond as a side effect of being imported; it exports nothing. It
 * has to run before a pond is created, or that pond would not know the plugins' options.
 */
import { registerPlugin } from 'filepond';
import fileEncode from 'filepond-plugin-file-encode';
import fileRename from 'filepond-plugin-file-rename';
import fileValidateSize from 'filepond-plugin-file-validate-size';
import fileValidateType from 'filepond-plugin-file-validate-type';
import imageResize from 'filepond-plugin-image-resize';
import imageTransform from 'filepond-plugin-image-transform';
import mediaPreview from 'filepond-plugin-media-preview';
import { filePreview } from './file-preview';

registerPlugin(
  fileEncode,
  fileRename,
  fileValidateSize,
  fileValidateType,
  filePreview,
  imageResize,
  imageTransform,
  mediaPreview,
);
