import { Directive, TemplateRef, inject } from '@angular/core';

/** One slide of a `quorvane-carousel`, written with a star: `<a *quorvaneSlide href="…">`. */
@Directive({ selector: '[quorvaneSlide]' })
export class Slide {
  readonly template = inject(TemplateRef);
}
