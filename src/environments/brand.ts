import type { Brand } from '../app/core/configuration/environment';

export const brand: Brand = 'nelvora';
export const brandName = 'Quorvane';
