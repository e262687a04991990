import { ChangeDetectionStrategy, Component, input } from '@angular/core';

/** One article or offer to read: picture, title, and whatever its host writes inside. */
@Component({
  selector: 'quorvane-story',
  template: `
    <article class="card">
      @if (picture()) {
        <img [src]="picture()" [alt]="pictureName()" />
      }
      <div class="text">
        <h2 [innerHTML]="heading()"></h2>
        <ng-content />
      </div>
    </article>
  `,
  styleUrl: './story.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class Story {
  /** HTML */
  readonly heading = input.required<string>();
  readonly picture = input.required<string>();
  readonly pictureName = input('');
}
