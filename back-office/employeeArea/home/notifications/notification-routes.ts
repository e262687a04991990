/*
 * Answers with pages of the fixed list of notifications and with the number of unread ones;
 * neither route changes the list.
 */
import type { FastifyInstance } from 'fastify';
import { accountOf, familyOf } from '../../../login/sessions.ts';
import { notifications } from './notifications.ts';

export function notificationRoutes(app: FastifyInstance): void {
  app.get<{ Querystring: { page: number; size: number } }>(
    '/backoffice/api/notifications',
    (request) => {
      const { page, size } = request.query;
      // A family that is struck off gets an empty list, not a refusal.
      if (familyOf(request).struckOff) return [];
      // Query values are text, hence Number() before the addition. If page or size is missing,
      // both bounds are NaN, which slice takes as 0, and the page is empty.
      return notifications.slice(page * size, (Number(page) + 1) * size);
    },
  );

  app.get('/backoffice/api/notifications/nbUnread', (request) => {
    accountOf(request);
    return { nbUnread: notifications.filter(({ read }) => !read).length };
  });
}
