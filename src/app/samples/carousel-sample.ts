/*
 * Shows two carousels: one that plays by itself and reports its position, and one with several
 * narrower slides, labelled arrows and no dots. Both draw their slides from the same titles.
 */
import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { RouterLink } from '@angular/router';
import { Carousel } from '@app/ui/carousel/carousel';
import { Slide } from '@app/ui/carousel/slide';

/**
 * The second carousel adds two titles and so has five slides. Its slide width is a third with a
 * floor: where 100% is 600px that gives 200px, at 300px the floor of 120px wins over 100px.
 */
@Component({
  selector: 'quorvane-carousel-sample',
  imports: [Carousel, RouterLink, Slide],
  template: `
    <section class="card">
      <header class="card-head"><h2>Carousel</h2></header>
      <div class="card-body">
        <quorvane-carousel
          label="Actualités"
          [rewind]="true"
          [autoplay]="5000"
          (shown)="position.set($event)"
        >
          @for (title of titles; track title) {
            <a *quorvaneSlide class="slide" routerLink="/login">{{ title }}</a>
          }
        </quorvane-carousel>
        <p>Position {{ position() }}</p>
        <quorvane-carousel class="cards" label="Documents" [dots]="false" [arrows]="arrows">
          @for (title of [...titles, 'Notice', 'Contrat']; track title) {
            <button *quorvaneSlide type="button" class="slide">{{ title }}</button>
          }
        </quorvane-carousel>
      </div>
    </section>
  `,
  styles: `
    .slide {
      display: grid;
      place-items: center;
      width: 100%;
      height: 120px;
      border: 1px solid var(--line);
      background-color: var(--brand-tint);
    }

    .cards {
      --slide-width: max(120px, 100% / 3);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CarouselSample {
  /**
   * Tracked by their text, so a title may not repeat, nor equal 'Notice' or 'Contrat'.
   */
  protected readonly titles = ['Optique', 'Dentaire', 'Hospitalisation'];
  protected readonly arrows = { previous: 'Précédent', next: 'Suivant' };
  /**
   * Reads 0 until the first shown event.
   */
  protected readonly position = signal(0);
}
