import { HttpClient } from '@angular/common/http';
import {
  ChangeDetectionStrategy,
  Component,
  type ElementRef,
  type OnInit,
  ViewEncapsulation,
  effect,
  inject,
  input,
  signal,
  viewChild,
} from '@angular/core';
import { sanitiseSvg } from './sanitise-svg';

/**
 * Draws an SVG inline, so that the page's styles colour and size it. A picture that says something
 * gets `role="img"` and `aria-label` on this element.
 */
@Component({
  selector: 'quorvane-svg-icon',
  template: '<span #drawing aria-hidden="true"></span>',
  styleUrl: './svg-icon.scss',
  // The drawing is not part of the template, so scoped styles would miss it.
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SvgIcon implements OnInit {
  /** Address of an SVG file, or the markup itself when `stringPath` is set. Read once. */
  readonly path = input.required<string>();
  readonly stringPath = input(false);

  private readonly http = inject(HttpClient);
  private readonly drawing = viewChild.required<ElementRef<HTMLElement>>('drawing');
  private readonly svgIcon = signal<SVGElement | null>(null);

  constructor() {
    effect(() => {
      const svgIcon = this.svgIcon();
      if (svgIcon) this.drawing().nativeElement.replaceChildren(svgIcon);
    });
  }

  ngOnInit(): void {
    if (this.stringPath()) this.svgIcon.set(sanitiseSvg(this.path()));
    else {
      this.http.get(this.path(), { responseType: 'text' }).subscribe({
        next: (markup) => this.svgIcon.set(sanitiseSvg(markup)),
        // A missing picture leaves its place empty.
        error: () => undefined,
      });
    }
  }
}
