import { Injectable, inject } from '@angular/core';
import { Title } from '@angular/platform-browser';
import { type RouterStateSnapshot, TitleStrategy } from '@angular/router';
import { ENVIRONMENT } from '@app/core/configuration/environment';
import { UserService } from '@app/core/session/user-service';

/** HR screens carry a title of their own; all others share the application's name. */
@Injectable({ providedIn: 'root' })
export class AppTitleStrategy extends TitleStrategy {
  private readonly title = inject(Title);
  private readonly environment = inject(ENVIRONMENT);
  private readonly userService = inject(UserService);

  override updateTitle(state: RouterStateSnapshot): void {
    const screen = this.buildTitle(state);
    const brand = this.environment.brand === 'sandrel' ? ' Sandrel' : '';
    const shared = this.userService.isBenefitsUser() ? 'EXPALIA' : this.environment.displayName;
    this.title.setTitle(screen ? `Mon espace RH${brand} - ${screen}` : shared);
  }
}
