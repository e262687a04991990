import {
  ChangeDetectionStrategy,
  Component,
  DOCUMENT,
  type OnInit,
  inject,
  input,
} from '@angular/core';
import { Router } from '@angular/router';

/** Where the signature service sends people back to. Nothing shows: it leads on at once. */
@Component({
  selector: 'quorvane-yousign-redirect',
  template: '',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class YousignRedirect implements OnInit {
  /** 1 after a signature. */
  readonly isSuccess = input.required<string>();

  private readonly router = inject(Router);
  private readonly window = inject(DOCUMENT).defaultView!;

  ngOnInit(): void {
    const { frameElement, parent, location } = this.window;
    // The service may have led on inside its frame: the page around it takes over.
    if (frameElement) {
      parent.location.hash = location.hash;
      return;
    }
    const isDispense = this.router.url.includes('dispense');
    // Leads on in its place: the way back in the browser would come here again.
    void this.router.navigateByUrl(afterSignature(this.isSuccess(), isDispense), {
      replaceUrl: true,
    });
  }
}

export function afterSignature(isSuccess: string, isDispense: boolean): string {
  if (isDispense) return `/dispense/confirmation/${parseInt(isSuccess, 10)}`;
  return `/espace-adhesion/${Number(isSuccess) === 1 ? 'success' : 'cancel'}`;
}
