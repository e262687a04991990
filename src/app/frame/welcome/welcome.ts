import { ChangeDetectionStrategy, Component, input } from '@angular/core';

/**
 * The band that greets people on the home page of their space. Its title and a sentence are written
 * inside; the heart belongs to members.
 */
@Component({
  selector: 'quorvane-welcome',
  templateUrl: './welcome.html',
  styleUrl: './welcome.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class Welcome {
  readonly hasHeart = input(false);
}
