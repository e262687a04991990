import { backOffice } from '../../../addresses.ts';
import type { Family } from '../../../people.ts';

const site = `${backOffice}/outside/partner`;

/** The member's partner network as the categories tell it; nothing without one. */
export function healthNetwork({ partnerNetwork, insurer }: Family, hasTeleconsultation: boolean) {
  switch (partnerNetwork) {
    case '1': {
      const code = hasTeleconsultation && insurer === 'HARMONIE' ? '&code=QUORVATC' : '';
      // As issued by the network: decoded, the token would no longer be the same in an address.
      const token = 'Zx7%2BqP%26w4%3D';
      const lienGeolocalisation = `${site}/santeclair/geolocalisation?idJeton=${token}${code}`;
      return { id: '1', nom: 'Santéclair', lienGeolocalisation };
    }
    case '2':
      return { id: '2', nom: 'Kalivia', lienGeolocalisation: `${site}/kalivia/recherche?` };
    case '3':
      return { id: '3', nom: 'Itelis', lienGeolocalisation: `${site}/itelis/recherche?` };
    default:
      return undefined;
  }
}
