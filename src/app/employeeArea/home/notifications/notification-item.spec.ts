/*
 * Checks the date shown for a notification: day first when the second is known, empty when it is
 * missing or 0.
 */
import { readNotification } from './notification-item';

/**
 * Divided by 1000 because `getTime` counts milliseconds and `epochSecond` seconds.
 */
const noon = new Date(2024, 0, 1, 12).getTime() / 1000;

it.each([
  [{ epochSecond: noon }, '01/01/2024'],
  [{ epochSecond: 0 }, ''],
  [{}, ''],
  [undefined, ''],
])('dates a notification created at %j: "%s"', (createdAt, expected) => {
  const record = { id: 1, title: '', message: '', type: '', read: false, createdAt };
  expect(readNotification(record).createdAt).toBe(expected);
});
