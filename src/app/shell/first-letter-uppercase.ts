/*
 * Writes a text with a capital first and small letters after it, "DUPONT" as "Dupont"; null,
 * undefined and the empty text come back unchanged.
 */
import { Pipe, type PipeTransform } from '@angular/core';

@Pipe({ name: 'firstLetterUppercase' })
export class FirstLetterUppercase implements PipeTransform {
  transform<Text extends string | null | undefined>(text: Text): Text | string {
    return text ? text[0].toUpperCase() + text.slice(1).toLowerCase() : text;
  }
}
