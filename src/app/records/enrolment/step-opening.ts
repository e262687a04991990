import { Injectable, inject } from '@angular/core';
import { type Observable, firstValueFrom, switchMap } from 'rxjs';
import { mayHaveArrived } from '@app/core/http/may-have-arrived';
import { ErrorService } from '@app/core/popup/error-service';
import { MembershipAuthentificationService } from './membership-authentification-service';
import { MembershipSaveService } from './membership-save-service';
import { stepAddress } from './membership-steps';
import { MembershipUserService } from './membership-user-service';

/** What happens before a step opens, the signature included. */
@Injectable({ providedIn: 'root' })
export class StepOpening {
  private readonly users = inject(MembershipUserService);
  private readonly steps = inject(MembershipAuthentificationService);
  private readonly saving = inject(MembershipSaveService);
  private readonly errors = inject(ErrorService);

  /**
   * Loads the enrolment as the back office has it now. Emits where the person belongs, if the step,
   * counted from 1, is not theirs to open; fails with whatever went wrong.
   */
  open(step: number, login: string, isHr: boolean, path: string): Observable<string | undefined> {
    return this.users.getUser(login).pipe(
      switchMap(async (load) => {
        if (!load.success) throw load.data;
        const place = this.steps.checkStep(step, load.user, isHr, path);
        if (place) this.steps.explainDetour(place);
        if (place || step < 5) return place;
        // From here on, the enrolment is signed or handed over as it is.
        const settled = await this.saving.settlePlan(login);
        if (!settled.success) {
          if (mayHaveArrived(settled)) throw settled.data;
          // A reason that has left the company's list would be refused each time.
          this.errors.httpError(settled.data, 'membership.plan.refused');
          return stepAddress(1, login, isHr);
        }
        if (settled.data) await this.loadAgain(login);
        return undefined;
      }),
    );
  }

  private async loadAgain(login: string): Promise<void> {
    const load = await firstValueFrom(this.users.getUser(login));
    if (!load.success) throw load.data;
  }
}
