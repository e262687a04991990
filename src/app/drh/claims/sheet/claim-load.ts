import { computed, effect, inject, linkedSignal } from '@angular/core';
import { Router } from '@angular/router';
import { TranslateService } from '@ngx-translate/core';
import { screenLoad } from '@app/core/load/screen-load';
import { fromBase64Json } from '@app/core/reference/base64-json';
import { DrhHierarchyService } from '@app/records/company/drh-hierarchy-service';
import { claimsAccess } from '../claims-access';
import { DrhSinisterService } from '../drh-sinister-service';
import type { SinisterDetails } from '../sinister-details';
import type { SinisterRecord } from '../sinister-record';

interface Question {
  record: SinisterRecord;
  language: string | null;
}

interface Answered {
  about: SinisterRecord | undefined;
  details: SinisterDetails | undefined;
}

/**
 * The claim that a page's address holds, with its details, for a field of the page. Whoever may not look
 * after claims is led to the dashboard; an address that holds none leads to the list.
 */
export function claimLoad(sinisterHash: () => string | undefined) {
  const router = inject(Router);
  const service = inject(DrhSinisterService);
  const translate = inject(TranslateService);
  const hierarchies = inject(DrhHierarchyService);
  const isAllowed = claimsAccess();

  const record = computed(() => {
    const hash = sinisterHash();
    // An address without a claim is for the back office to refuse.
    return hash === undefined ? ({} as SinisterRecord) : readRecord(hash);
  });
  effect(() => {
    if (isAllowed && !record()) void router.navigateByUrl('/mon-espace-drh/prevoyance');
  });
  // The details come with names in the current language.
  const load = screenLoad<Question, SinisterDetails>(
    () => {
      const sinister = record();
      if (!isAllowed || !sinister || otherCompany()) return undefined;
      return { record: sinister, language: translate.currentLang() };
    },
    ({ record: sinister }) => service.getSingle(sinister),
  );
  // When they can't be had in another language, the page keeps them, and the form below them its files.
  const answer = linkedSignal<Answered, SinisterDetails | undefined>({
    source: () => ({ about: record(), details: load.answer() }),
    computation: ({ about, details }, before) =>
      details ?? (before?.source.about === about ? before?.value : undefined),
  });
  const otherCompany = computed(() => {
    const id = record()?.idHierarchie;
    return id && hierarchies.isOfOtherCompany(id) ? id : '';
  });
  return { ...load, answer, record, otherCompany };
}

function readRecord(hash: string): SinisterRecord | undefined {
  try {
    const record = fromBase64Json<SinisterRecord | null>(hash);
    return typeof record === 'object' && record ? record : undefined;
  } catch {
    return undefined;
  }
}
