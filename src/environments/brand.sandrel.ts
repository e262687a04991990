import type { Brand } from '../app/core/configuration/environment';

export const brand: Brand = 'sandrel';
export const brandName = 'Sandrel';
/** The phone app's ids in the two stores. */
export const appIds = { android: 'org.example.sandrel', ios: 1000000001 };
