/*
 * Loads one article by its number and prepares the parts that the template shows only when they
 * hold something. The answer is itself a signal, so what is derived from it follows the pictures
 * as their addresses come.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { screenLoad } from '@app/core/load/screen-load';
import { ListState } from '@app/ui/list-state/list-state';
import { Page } from '@app/ui/page/page';
import { RichText } from '@app/ui/rich-text/rich-text';
import { CategoryLabel } from './category-label';
import { ServicePlusService } from './service-plus-service';

/** One article, with whom to ask about it, its documents and its links. */
@Component({
  selector: 'quorvane-service-details',
  imports: [CategoryLabel, ListState, Page, RichText, RouterLink, TranslatePipe],
  templateUrl: './service-details.html',
  styleUrl: './service-details.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ServiceDetails {
  /** The article's number. */
  readonly id = input.required<string>();

  private readonly service = inject(ServicePlusService);
  protected readonly load = screenLoad(this.id, (id) => this.service.getDrhServicesPlusSingle(id), {
    quiet: true,
  });
  protected readonly servicesPlusSingle = computed(() => this.load.answer()?.());
  /**
   * Undefined when all six fields are empty, even if the record has a contact object. One filled
   * field, such as a telephone number, is enough to keep the person.
   */
  protected readonly contact = computed(() => {
    const person = this.servicesPlusSingle()?.interlocutor;
    const { adresse, titre, prenom, nom, mail, telephone } = person ?? {};
    return [adresse, titre, prenom, nom, mail, telephone].some(Boolean) ? person : undefined;
  });
  /**
   * An address is empty until it is known, so an attachment appears once its own has come, and
   * stays out if it never does.
   */
  protected readonly attachments = computed(() =>
    (this.servicesPlusSingle()?.servicePlusAttachments ?? []).filter(
      ({ cheminImage }) => cheminImage,
    ),
  );
}
