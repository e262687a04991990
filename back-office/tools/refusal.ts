/** Thrown anywhere in a route, it becomes the answer: a record goes out as JSON, a text as it is. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    readonly body: string | object = '',
  ) {
    super(`Refused with status ${status}`);
  }
}
