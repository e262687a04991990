/*
 * Template pipe that hands text to `capitalizeFirstLetter` and returns an empty string, null or
 * undefined as it came.
 */
import { Pipe, type PipeTransform } from '@angular/core';
import { capitalizeFirstLetter } from '@app/core/reference/texts';

@Pipe({ name: 'firstLetterUppercase' })
export class FirstLetterUppercase implements PipeTransform {
  transform<Text extends string | null | undefined>(text: Text): Text | string {
    return text ? capitalizeFirstLetter(text) : text;
  }
}
