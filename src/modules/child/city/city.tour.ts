/*
 * Lists the stops of a tour through the city screens. A stop names a view and reaches it either by
 * taps from an earlier stop, or by opening it with arguments. The functions under first prepare
 * the lord's third child on the server: as a governor, at the end of its term, or before the
 * choice of a city.
 */
import { tour, type Visitor } from '@test/tour/Stop';
import { CHILD_CITY_QUARTER, CHILD_SECTION as Section } from '@/core/enum/ChildEnum';
import { REQUIREMENT_TYPE as Value } from '@/core/enum/TypeEnum';
import { AFFAIRS } from '@/rules/childCity';
import { City } from '../../../../practice/game/child/City';

const TOWN = 4;

/** Makes the third child a governor in its third quarter. */
const govern = ({ lord, player }: Visitor) => {
  const child = lord.children[2];
  // A term still running is left as it is, so a further visit does not set the city back.
  if (child.stage === Section.ELEVEN && !child.city?.isOver) {
    return undefined;
  }
  const city = new City();
  Object.assign(child, { stage: Section.ELEVEN, city });
  city.take(TOWN);
  // Governs through quarters 0 and 1 and stops at 2, which is the third. The second argument of
  // forEach supplies this for the method.
  for (city.quarter = 0; city.quarter < 2; city.nextQuarter()) {
    AFFAIRS.forEach(city.govern, city);
  }
  // The callback runs inside the page and cannot see this module's variables, hence the global
  // game object and the literal 3.
  return player.page.evaluate(() => {
    const { Connection, Protocol } = globalThis.game;
    Connection.get().send(Protocol.C_2_S_GENERAL_SCHOOL_CHILD_CITY_INFO, { pos: 3 });
  });
};
/** Ends its last quarter, with some skills found. */
const serve = ({ lord }: Visitor) => {
  const city = lord.children[2].city!;
  city.quarter = CHILD_CITY_QUARTER.SEVEN;
  // Counts the remaining digs as used, because the last quarter cannot end while one is left.
  city.add(Value.USE_TREASURE_TIMES, city.valueOf(Value.LEFT_TREASURE_TIME));
  city.skills.push(133, 81, 701);
};
/** Puts it before the choice of a city. */
const choose = ({ lord }: Visitor) => {
  const child = lord.children[2];
  if (child.stage === Section.TEN) {
    return;
  }
  const city = new City();
  city.offer = [1, TOWN, 2];
  Object.assign(child, { stage: Section.TEN, city });
};

/**
 * from names a stop by its view, followed by its as name where it has one.
 */
export default tour(
  {
    see: 'CHILD_SCHOOL_VIEW',
    as: 'governor',
    first: govern,
    with: ({ child }) => [child.getChildByPos(3)!],
  },
  { see: 'CHILD_CITY_VIEW', from: 'CHILD_SCHOOL_VIEW governor', tap: 'btnEnter' },
  { see: 'CHILD_CITY_PLAY_GUIDE_VIEW', from: 'CHILD_CITY_VIEW', tap: 'descBtn' },
  { see: 'CHILD_CITY_AFFAIRS_VIEW', from: 'CHILD_CITY_VIEW', tap: 'interiorBtn' },
  { see: 'CHILD_CITY_DIG_VIEW', from: 'CHILD_CITY_VIEW', tap: 'treasureBtn' },
  {
    see: 'CHILD_CITY_QUARTER_RESULT_VIEW',
    from: 'CHILD_CITY_VIEW',
    tap: ['nextSeasionBtn', 'confirm'],
  },
  {
    see: 'CHILD_SCHOOL_VIEW',
    as: 'homecoming',
    from: 'CHILD_CITY_VIEW',
    first: serve,
    tap: ['nextSeasionBtn', 'confirm'],
  },
  {
    see: 'CHILD_SCHOOL_VIEW',
    as: 'roads',
    first: choose,
    with: ({ child }) => [child.getChildByPos(3)!],
  },
  { see: 'CHILD_CITY_DESC_VIEW', from: 'CHILD_SCHOOL_VIEW roads', tap: 'btnDesc' },
  { see: 'CHILD_CITY_INFO_VIEW', from: 'CHILD_SCHOOL_VIEW roads', tap: 'btnChoose' },
);
