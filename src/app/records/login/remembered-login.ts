import type { LocalStorageService } from '@app/core/storage/local-storage-service';

const rememberedLogin = 'rememberMe.emailAddress';

/** Whoever lets the login page remember the login finds the new one there after a change. */
export function rememberNewLogin(storage: LocalStorageService, newLogin: string): void {
  if (storage.getData(rememberedLogin)) storage.saveData(rememberedLogin, newLogin);
}
