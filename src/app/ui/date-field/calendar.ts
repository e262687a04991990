import {
  type AfterViewInit,
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  type OnDestroy,
  computed,
  inject,
  input,
  output,
  viewChild,
} from '@angular/core';
import { FormsModule } from '@angular/forms';
import { NgbDatepicker } from '@ng-bootstrap/ng-bootstrap/datepicker';
import { type Instance, createPopper } from '@popperjs/core';
import { type PickedDay, isoDay } from '@app/core/reference/dates';

/**
 * The month below a date field. It tells which day was picked, and writes nothing into the field. It leaves with a
 * press beside it, with Escape, and when the focus goes on.
 */
@Component({
  selector: 'quorvane-calendar',
  imports: [FormsModule, NgbDatepicker],
  template: `
    <ngb-datepicker
      class="dropdown-menu show"
      outsideDays="hidden"
      [startDate]="day()!"
      [minDate]="minDate()!"
      [maxDate]="lastDay()!"
      [ngModel]="day()"
      (dateSelect)="picked.emit($event)"
      (keydown.tab)="goOn($event)"
    />
  `,
  host: {
    '(document:mousedown)': 'follow($event.target)',
    '(focusout)': 'follow($event.relatedTarget)',
    '(document:keydown.escape)': 'dismiss($event)',
  },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class Calendar implements AfterViewInit, OnDestroy {
  readonly field = input.required<HTMLElement>();
  readonly day = input.required<PickedDay | null>();
  readonly minDate = input<PickedDay | null>();
  readonly maxDate = input<PickedDay | null>();
  readonly picked = output<PickedDay>();
  readonly closed = output();

  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly month = viewChild.required(NgbDatepicker);
  private readonly popup = viewChild.required<unknown, ElementRef<HTMLElement>>(NgbDatepicker, {
    read: ElementRef,
  });
  private place?: Instance;

  /**
   * While another field is wrong, the last day may lie before the first, and the month would break. It then goes on
   * without an end, and the field says what is wrong with the day.
   */
  protected readonly lastDay = computed(() => {
    const [first, last] = [this.minDate(), this.maxDate()];
    return first && last && isoDay(last) < isoDay(first) ? null : last;
  });

  ngAfterViewInit(): void {
    this.place = createPopper(this.field(), this.popup().nativeElement, {
      placement: 'bottom-start',
      modifiers: [{ name: 'offset', options: { offset: [0, 2] } }],
    });
  }

  ngOnDestroy(): void {
    this.place?.destroy();
  }

  /** For those who came by its button; whoever came by the field goes on typing. */
  focus(): void {
    this.month().focus();
  }

  /** Behind the days comes what stands above them: the month and the year. */
  protected goOn(event: Event): void {
    if (!(event.target as Element).matches('.ngb-dp-day')) return;
    event.preventDefault();
    this.host.querySelector('select')!.focus();
  }

  protected follow(next: EventTarget | null): void {
    const own = [this.field(), this.host.parentElement!];
    if (next && !own.some((place) => place.contains(next as Node))) this.closed.emit();
  }

  protected dismiss(event: Event): void {
    event.preventDefault();
    if (this.host.contains(this.host.ownerDocument.activeElement)) this.field().focus();
    this.closed.emit();
  }
}
