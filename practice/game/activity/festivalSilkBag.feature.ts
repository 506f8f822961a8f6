/*
 * Lists links to pages, each with the time at which it opens.
 */
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { SILK_BAG_PAGES, SILK_BAG_PATH } from '../../silkBag';
import { endOf } from '../time';
import { festival, runOf } from './festivals';

const DAY = 86_400;

/** Links to pages of the game's site, some of which open later. */
export default festival(ACTIVITY_TYPE.KIT, '锦囊妙计', () => ({
  offer() {
    const { startTime = 0, endTime = 0 } = runOf(ACTIVITY_TYPE.KIT) ?? {};
    // Real seconds that a day of the game takes, which depends on its speed: at 1440 it is 60, so
    // a page two days later opens 120 seconds after the start.
    const dayLength = (endOf(DAY) - Date.now()) / 1000;
    return SILK_BAG_PAGES.map(({ name, description, img, later = 0 }, place) => ({
      ...{ name, description, img, endTime, url: SILK_BAG_PATH + place },
      startTime: Math.round(startTime + later * dayLength),
    }));
  },
}));
