import { nelvora, sandrel } from './deployment';

/** What belongs to the brand that is built; nothing of the other one stays in the build. */
export const brand = BRAND === 'sandrel' ? sandrel : nelvora;
