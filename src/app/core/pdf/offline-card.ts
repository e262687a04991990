/** The file in which the phone keeps the third-party-payment card. */
export const offlineCard = 'carte_tiers_payant.pdf';
