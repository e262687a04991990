/** A supporting document as it goes into a request: its content, `name`, `size` and `type`. */
export type RequestAttachment = File;
