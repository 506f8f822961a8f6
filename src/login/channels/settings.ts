import { gatewayHost, webRoots } from '@/config/settings';

/**
 * Settings of single editions for their web services, besides the keys and roots of
 * '@/config/settings'. These are the values of the practice server; a deployment replaces this
 * file, too.
 */

/** The game at the publisher's order service: four small letters. */
export const orderedGame = 'zolh';

/** Tells the maker where the players of outside logins have come from. */
export const advertisingTag = 'ZOLIOS_三国';

/** The emperor's edict for money: its id at all web services, and its price. */
export const seniorPass = { id: '1809', price: 68 };

export const regionalEdition = {
  gateway: gatewayHost,
  /** Payment page for phones. */
  payPage: `${webRoots.regional}/Mobile/pay.html`,
  /** Payment page for phones on the regional publishing platform. */
  platformShop: `${webRoots.regional}/shop/bill.do`,
};

/** The iOS editions of the channel firms. */
export const firms = {
  nuvo: {
    check: `${webRoots.maker}/mobileapi/nuvoioscheck`,
    flag: 'nuvo,ios',
    payType: 'nuvoios',
  },
  nuvoZF: {
    check: `${webRoots.maker}/mobileapi/nuvozfcheck`,
    payType: 'nuvozfios',
  },
  pemba: {
    verify: `${webRoots.maker}/mobileapi/pembaverify`,
    check: `${webRoots.maker}/mobileapi/pembacheck`,
    flag: 'pemba,ios',
    agent: 'pembaios',
    payType: 'pembaios',
  },
};
