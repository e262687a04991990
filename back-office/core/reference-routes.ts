/*
 * Serves lookups that do not depend on who the member is: maintenance state, settings, towns and
 * streets, health funds, contact details and call-centre waiting times. The maintenance check and
 * the settings work without a session, while the others call accountOf first and drop its result.
 * An unknown postcode gives an empty list or a gateway refusal, but an unknown setting, front code
 * or fund gives a 404.
 */
import type { FastifyInstance } from 'fastify';
import { accountOf } from '../login/sessions.ts';
import { isoDate } from '../tools/calendar.ts';
import { gatewayOk, gatewayRefusal } from '../tools/gateway.ts';
import { kept } from '../tools/kept.ts';
import { plainName } from '../tools/plain-name.ts';
import { Refusal } from '../tools/refusal.ts';
import { places } from './places.ts';

export const maintenance = kept(() => ({ isMaintenance: false, message: '' }));

/**
 * One brand, one space and one platform, in that order: three times two times three makes eighteen
 * accepted codes.
 */
const frontCodes = /^(QUORVANE|SANDREL|BENEFITS)_(SAL|RH)_(WEB|ANDROID|IOS)$/;

/**
 * Values are functions so that the date is worked out at each request instead of once at start-up.
 */
const properties: Record<string, () => unknown> = {
  versionMinimumAndroid: () => '36.11.01',
  versionMinimumIOS: () => '36.11.01',
  versionMinimumMobile: () => '36.11.01',
  ora: () => true,
  dateAnalyseDepense: () => isoDate(new Date()),
};

/** Minutes of waiting at the call centre, hour by hour from 9 to 18. */
const waitingTimes = [2, 6, 9, 4, 0, 3, 8, 7, 5, 2];

/**
 * Hyphens count as spaces, so "Saint Antoine" finds "Quai Saint-Antoine". Both the typed text and
 * the street must go through here, or they would not compare.
 */
const streetWords = (street: string) => plainName(street).replaceAll('-', ' ');

/** What the application looks up: settings, places, health funds, the customer service. */
export function referenceRoutes(app: FastifyInstance): void {
  app.get<{ Params: { frontCode: string } }>(
    '/backoffice/api/maintenance/check/:frontCode',
    ({ params }) => {
      if (!frontCodes.test(params.frontCode)) {
        throw new Refusal(404, { errorCode: 'UNKNOWN_FRONT_CODE' });
      }
      return maintenance.now;
    },
  );

  app.get<{ Params: { key: string } }>('/backoffice/api/property/:key', ({ params }) => {
    const value = properties[params.key];
    // This tests the function, not its result, so a setting whose value is `false` would still be
    // found.
    if (!value) throw new Refusal(404);
    return { value: value() };
  });

  app.get<{ Params: { zip: string } }>('/backoffice/api/addresses/fr/zips/:zip', (request) => {
    accountOf(request);
    return (places[request.params.zip]?.cities ?? []).map((city) => ({ city }));
  });

  app.get<{ Params: { zip: string }; Querystring: { q?: string } }>(
    '/backoffice/api/addresses/FR/zips/:zip/streets',
    (request) => {
      accountOf(request);
      const typed = streetWords(request.query.q ?? '');
      return (places[request.params.zip]?.streets ?? [])
        .filter((street) => streetWords(street).includes(typed))
        .map((street) => ({ street }));
    },
  );

  app.post<{ Body: { codePostale: string } }>('/zeph/c2-recherche-cpam', (request) => {
    accountOf(request);
    const place = places[request.body.codePostale];
    return place ? { ...gatewayOk, caisse: place.fund.code } : gatewayRefusal('', '01');
  });

  // A centre within the fund may follow; it has the same name here.
  app.get<{ Params: { regime: string; caisse: string } }>(
    '/backoffice/api/ss-references/:regime/:caisse/:centre?',
    (request) => {
      accountOf(request);
      const { regime, caisse } = request.params;
      // Goes back from the code to the place: regime "01" with fund "691" gives "CPAM DU RHONE".
      // Any regime but "01" is refused even if the fund exists.
      const place = Object.values(places).find(({ fund }) => fund.code === caisse);
      if (!place || regime !== '01') throw new Refusal(404);
      return { regime, libelle: place.fund.label };
    },
  );

  app.get('/backoffice/api/contact/site/', (request) => {
    accountOf(request);
    return [
      {
        adresse: 'Service adhérents<br>5 rue des Peupliers, 75012 Paris',
        fax: '01 40 00 00 01',
        email: 'adherents@exemple.fr',
        telephone: '01 40 00 00 00',
        site: { afficherHistogramme: true },
      },
    ];
  });

  app.get<{ Params: { jour: string } }>(
    '/backoffice/api/horaire/ouverture/site/wa/jour/:jour',
    (request) => {
      accountOf(request);
      const { jour } = request.params;
      // Mondays double the wait: the 6 minutes at 10h become 12. The 0 at 13h stays 0 and means
      // closed, not that there is no wait.
      const busy = jour === 'Lundi' ? 2 : 1;
      return {
        id: jour,
        jour,
        site: 'wa',
        heureOuvertureList: waitingTimes.map((minutes, index) => ({
          heure: `${9 + index}h`,
          ouvert: minutes > 0,
          tempsAttente: busy * minutes,
        })),
      };
    },
  );
}
