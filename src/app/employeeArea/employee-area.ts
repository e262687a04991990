import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { RouterOutlet } from '@angular/router';
import { Store } from '@ngrx/store';
import { TranslateService } from '@ngx-translate/core';
import { EMPTY, catchError, distinctUntilChanged, map, startWith, switchMap } from 'rxjs';
import { services } from '@app/core/store/slices';
import { reloadBenefitsTexts } from '@app/core/translation/reload-benefits-texts';
import { ServiceService } from './home/services/service-service';

/** Lives as long as the member stays in the area, and keeps what all its menus show up to date. */
@Component({
  selector: 'quorvane-employee-area',
  imports: [RouterOutlet],
  template: '<router-outlet />',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class EmployeeArea {
  constructor() {
    reloadBenefitsTexts();
    const serviceService = inject(ServiceService);
    const translate = inject(TranslateService);
    // They outlast a sign-out, and the next member may be offered others.
    inject(Store).dispatch(services.clear());
    translate.onLangChange
      .pipe(
        map(({ lang }) => lang),
        startWith(translate.getCurrentLang()),
        distinctUntilChanged(),
        switchMap(() => serviceService.getList().pipe(catchError(() => EMPTY))),
        takeUntilDestroyed(),
      )
      .subscribe();
  }
}
