import { Injectable, Injector, type Type, inject } from '@angular/core';
import type { HrSignIn } from './hr-sign-in';
import type { MembershipSignIn } from './membership-sign-in';

/** HR and enrolment code is fetched by those who sign in there. */
@Injectable()
export class SpaceSignIns {
  private readonly injector = inject(Injector);

  async hr(): Promise<HrSignIn> {
    const { HrSignIn } = await import('./hr-sign-in');
    return this.create(HrSignIn);
  }

  async membership(): Promise<MembershipSignIn> {
    const { MembershipSignIn } = await import('./membership-sign-in');
    return this.create(MembershipSignIn);
  }

  private create<SignIn>(type: Type<SignIn>): SignIn {
    return Injector.create({ providers: [type], parent: this.injector }).get(type);
  }
}
