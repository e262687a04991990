import { Pipe, type PipeTransform } from '@angular/core';

/** Groups an account number by four, however it was typed. */
@Pipe({ name: 'iban' })
export class IbanPipe implements PipeTransform {
  transform(iban: string | null | undefined): string {
    return (
      (iban ?? '')
        .replaceAll(' ', '')
        .match(/.{1,4}/g)
        ?.join(' ') ?? ''
    );
  }
}
