import { Injectable, inject } from '@angular/core';
import { LocalStorageService } from './local-storage-service';

/** What was typed and waits for its person, as long as the tab is theirs. */
export const typedAnswers = 'dispenseAnswers';

/** What each tab keeps for itself, across reloads. All of them share the rest. */
@Injectable({ providedIn: 'root' })
export class TabStorage {
  private readonly storage = inject(LocalStorageService);

  /** Nothing for what is absent or unreadable. */
  read<Value>(key: string): Value | undefined {
    try {
      return JSON.parse(this.storage.decrypt(sessionStorage.getItem(key)!)) as Value;
    } catch {
      return undefined;
    }
  }

  write(key: string, value: object | string): void {
    sessionStorage.setItem(key, this.storage.encrypt(JSON.stringify(value)));
  }

  remove(key: string): void {
    sessionStorage.removeItem(key);
  }
}
