import type { Brand } from '../app/core/configuration/environment';

export const brand: Brand = 'sandrel';
export const brandName = 'Sandrel';
