import type { Brand } from '../app/core/configuration/environment';

export const brand: Brand = 'nelvora';
export const brandName = 'Quorvane';
/** The phone app's ids in the two stores. */
export const appIds = { android: 'org.example.memberspace', ios: 1000000000 };
