import type { TranslateService } from '@ngx-translate/core';
import { catchError, of } from 'rxjs';

/**
 * For texts that are made once, as those of a popup: makes them now, or when the language that is on its
 * way has come. A page can have something to say before the first texts are there.
 */
export function withTexts(translate: TranslateService, make: () => void): void {
  translate
    .get('generic.errorTitle')
    .pipe(catchError(() => of('')))
    .subscribe(make);
}
