import { Injectable, inject } from '@angular/core';
import { Router } from '@angular/router';

/** Long lists by their question, for whoever comes back to one. The area provides it: it leaves with the member. */
@Injectable()
export class KeptLists {
  private readonly router = inject(Router);
  private readonly lists = new Map<string, unknown>();

  keep(question: unknown, list: unknown): void {
    this.lists.set(JSON.stringify(question), list);
  }

  /** Only for the browser's Back and Forward: a link opens its list anew. */
  find<List>(question: unknown): List | undefined {
    const navigation = this.router.currentNavigation() ?? this.router.lastSuccessfulNavigation();
    if (navigation?.trigger !== 'popstate') return undefined;
    return this.lists.get(JSON.stringify(question)) as List | undefined;
  }
}
