import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  type OnInit,
  ViewEncapsulation,
  inject,
  input,
} from '@angular/core';
import { BackOffice } from '@app/core/http/back-office';
import { sanitiseSvg } from './sanitise-svg';

/**
 * Draws an SVG inline, so that the page's styles colour and size it. A picture that says something
 * gets `role="img"` and `aria-label` on this element.
 */
@Component({
  selector: 'quorvane-svg-icon',
  template: '<span aria-hidden="true"></span>',
  styleUrl: './svg-icon.scss',
  // The drawing is not part of the template, so scoped styles would miss it.
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SvgIcon implements OnInit {
  /** Address of an SVG file, or the markup itself when `stringPath` is set. Read once. */
  readonly path = input.required<string>();
  readonly stringPath = input(false);

  private readonly backOffice = inject(BackOffice);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  ngOnInit(): void {
    if (this.stringPath()) this.draw(this.path());
    else void this.fetch();
  }

  private async fetch(): Promise<void> {
    const picture = await this.backOffice.get<string>(this.path(), { as: 'text' });
    // A missing picture leaves its place empty.
    if (picture.success) this.draw(picture.data);
  }

  /** Done by hand, as lists show hundreds of icons at once. */
  private draw(markup: string): void {
    const drawing = sanitiseSvg(markup);
    if (drawing) this.host.firstElementChild?.replaceChildren(drawing);
  }
}
