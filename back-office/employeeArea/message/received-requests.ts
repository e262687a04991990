import { kept } from '../../tools/kept.ts';
import type { SentPart } from '../../tools/multipart.ts';

interface ReceivedRequest {
  /** Below `/backoffice/api/mesEchanges/`. */
  path: string;
  parts: SentPart[];
}

/** What members asked for, as it arrived. */
export const receivedRequests = kept((): ReceivedRequest[] => []);
