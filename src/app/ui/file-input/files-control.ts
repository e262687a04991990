import { Directive } from '@angular/core';
import type { ControlValueAccessor, Validator } from '@angular/forms';
import { failure } from '@app/core/reference/failure';
import type { RequestAttachment } from './request-attachment';

/**
 * What widgets for files have in common as the control of a form. The form is not sent while a refused file
 * stands in the list: whoever attached it believes that it goes too.
 */
@Directive()
export abstract class FilesControl implements ControlValueAccessor, Validator {
  private isHeldBack = false;
  protected tellRule: () => void = () => undefined;
  protected tellControl: (files: RequestAttachment[]) => void = () => undefined;

  abstract writeValue(files: RequestAttachment[] | null): void;

  registerOnTouched = () => undefined;

  registerOnChange(tell: (files: RequestAttachment[]) => void): void {
    this.tellControl = tell;
  }

  registerOnValidatorChange(tell: () => void): void {
    this.tellRule = tell;
  }

  validate() {
    return this.isHeldBack ? failure('refusedFile') : null;
  }

  protected holdBack(hasRefused: boolean): void {
    this.isHeldBack = hasRefused;
    this.tellRule();
  }
}
