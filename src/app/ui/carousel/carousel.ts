import { NgTemplateOutlet } from '@angular/common';
import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  type ElementRef,
  afterNextRender,
  afterRenderEffect,
  computed,
  contentChildren,
  effect,
  inject,
  input,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type Swiper from 'swiper';
import { Slide } from './slide';

/** What the carousel's library has come to, read after each of its moves. */
interface Place {
  /** Position shown, and how many there are: fewer than slides where several fit in a view. */
  position: number;
  count: number;
  visibleSlides: readonly number[];
}

/**
 * Slides to swipe, drag or step through. The host draws them, and its sheet may set `--slide-width` to
 * show several at a time, and `--controls-position` and `--controls-inset` to lay the dots over the slides.
 *
 *     <quorvane-carousel label="Actualités" [rewind]="true" [autoplay]="5000">
 *       @for (article of articles(); track article.id) {
 *         <a *quorvaneSlide [routerLink]="article.link">...</a>
 *       }
 *     </quorvane-carousel>
 */
@Component({
  selector: 'quorvane-carousel',
  imports: [NgTemplateOutlet, TranslatePipe],
  templateUrl: './carousel.html',
  styleUrl: './carousel.scss',
  host: {
    role: 'region',
    '[attr.aria-label]': 'label()',
    '(pointerenter)': 'hasPointer.set(true)',
    '(pointerleave)': 'hasPointer.set(false)',
    '(focusin)': 'hasFocus.set(true)',
    '(focusout)': 'hasFocus.set(false)',
  },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class Carousel {
  /** What the slides are, for those who don't see them: a translated text. */
  readonly label = input.required<string>();
  readonly dots = input(true);
  /** Translated names of the arrows; without them there are none. */
  readonly arrows = input<{ previous: string; next: string }>();
  /** Writes the arrows' names beside them. */
  readonly hasArrowTexts = input(false);
  /** The first slide follows the last one. */
  readonly rewind = input(false);
  /** Milliseconds after which the next slide comes by itself; not for those who want less movement. */
  readonly autoplay = input(0);
  /** The position now shown, from 0, after each change. */
  readonly shown = output<number>();

  protected readonly slides = contentChildren(Slide);
  protected readonly place = signal<Place | undefined>(undefined);
  protected readonly positions = computed(() => [...Array(this.place()?.count ?? 0).keys()]);
  protected readonly hasPointer = signal(false);
  protected readonly hasFocus = signal(false);
  private readonly isCalm = matchMedia('(prefers-reduced-motion: reduce)').matches;
  protected readonly movesByItself = computed(() => this.autoplay() > 0 && !this.isCalm);
  /** Also once somebody has chosen a slide. */
  protected readonly isPaused = signal(false);

  private readonly viewport = viewChild.required<ElementRef<HTMLElement>>('viewport');
  private readonly swiper = signal<Swiper | undefined>(undefined);
  private readonly destroyRef = inject(DestroyRef);

  constructor() {
    afterNextRender(() => this.start(this.isCalm ? 0 : 200));
    afterRenderEffect(() => {
      this.slides();
      this.swiper()?.update();
    });
    effect((onCleanup) => {
      if (!this.movesByItself() || this.isPaused()) return;
      if (this.hasPointer() || this.hasFocus()) return;
      // Each move starts the wait anew.
      this.place();
      const timer = setTimeout(() => this.swiper()?.slideNext(), this.autoplay());
      onCleanup(() => clearTimeout(timer));
    });
  }

  protected previous(): void {
    this.isPaused.set(true);
    this.swiper()?.slidePrev();
  }

  protected next(): void {
    this.isPaused.set(true);
    this.swiper()?.slideNext();
  }

  protected show(position: number): void {
    this.isPaused.set(true);
    const swiper = this.swiper();
    if (!swiper) return;
    const slide = swiper.slidesGrid.findIndex((start) => start >= swiper.snapGrid[position]);
    swiper.slideTo(slide < 0 ? swiper.slides.length - 1 : slide);
  }

  protected isHidden(slide: number): boolean {
    const place = this.place();
    return !!place && !place.visibleSlides.includes(slide);
  }

  private async start(speed: number): Promise<void> {
    const { default: Swiper } = await import('swiper');
    if (this.destroyRef.destroyed) return;

    const swiper = new Swiper(this.viewport().nativeElement, {
      slidesPerView: 'auto',
      watchSlidesProgress: true,
      rewind: this.rewind(),
      speed,
    });
    // The library stops the browser's links after a drag, but not the router's.
    swiper.el.addEventListener(
      'click',
      (event) => {
        if (!swiper.allowClick) event.stopPropagation();
      },
      true,
    );
    const read = () =>
      this.place.set({
        position: swiper.snapIndex,
        count: swiper.snapGrid.length,
        visibleSlides: [...swiper.visibleSlidesIndexes],
      });
    swiper.on('progress', read);
    swiper.on('snapIndexChange', () => {
      read();
      this.shown.emit(swiper.snapIndex);
    });
    swiper.on('snapGridLengthChange', read);
    read();
    this.swiper.set(swiper);
    this.destroyRef.onDestroy(() => swiper.destroy());
  }
}
