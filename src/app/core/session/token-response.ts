import { HttpErrorResponse } from '@angular/common/http';

/** Answer to a sign-in: tokens, a refusal, or the challenge of a one-time code. */
export interface TokenResponse {
  access_token?: string;
  refresh_token?: string;
  /** Seconds. */
  expires_in?: number;
  error?: string;
  /** Names the sign-in that waits for its code. */
  tokenMFA?: string;
  otpCodeTransmissionStatus?: 'SMS' | 'MAIL' | 'MAIL_INSTEAD_OF_SMS';
  phoneNumber?: string[];
  mailRecipient?: string;
}

/** What the gateway answered, or the failure of the request. */
export type TokenReply = TokenResponse | HttpErrorResponse;

export const WRONG_CREDENTIALS = 'invalid_grant';
export const BAD_CAPTCHA = 'bad captcha';

/** Whether the gateway judged a sign-in; any other failure says nothing about the password. */
export function isRefusal(reply: TokenReply): boolean {
  return reply instanceof HttpErrorResponse
    ? [400, 401, 403].includes(reply.status)
    : reply.error !== undefined;
}

/** Why a sign-in was refused, whether the gateway says it in an answer or in a failure's body. */
export function refusalReason(reply: TokenReply | null | undefined): string | undefined {
  const body = reply instanceof HttpErrorResponse ? (reply.error as TokenResponse | null) : reply;
  return typeof body?.error === 'string' ? body.error : undefined;
}
