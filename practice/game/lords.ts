import { CommonConfig } from '@/core/config/CommonConfig';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { COUNTRY_TYPE, REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { STUDIED } from '@/rules/technology';
import { CityFacadeJson } from '@/static_data/CityFacadeJson';
import { Dice } from '../battle/Dice';
import { corpsOf } from './crops/CorpsHall';
import { chooseGenerals, makeGeneral } from './general/generals';
import { settle } from './homes';
import { makePlayer } from './makePlayer';
import { makeName } from './names';
import { courtOf } from './nation/Court';
import type { Player } from './Player';
import { formationIds, placesOf } from './places';
import { table } from './table';

const COUNT = 240;
const LEVELS = { lowest: 3, highest: 300 };
/** No player's id is as small. */
const FIRST_ID = 1000;
/** How far up the trials tower the strongest one has come. */
const HIGHEST_FLOOR = 168;
/** From this level on a lord has a military book. */
const LEARNED = 240;
/** How far their scholars are, for each level. */
const STUDIOUS = 0.8;
/** Their prestige, for each level squared: the mightiest hold the last office. */
const FAME = 9;
/** Enough soldiers for as many defeats as a server sees. */
const RESERVE = 1_000_000_000;
/** A lord finds his generals among so many of about his own rank. */
const CROWD = 30;
/** The best ones first. */
const choices = chooseGenerals(30);
/** From this level on a lord's city has a look of its own: one that can be bought. */
const SPLENDID = 60;
const skins = Object.values(table(CityFacadeJson).json)
  .filter(({ type }) => type <= 3)
  .map(({ ident }) => ident);
const COUNTRIES = [COUNTRY_TYPE.SHU, COUNTRY_TYPE.WU, COUNTRY_TYPE.WEI];

/**
 * The other lords of a server, whom nobody plays: from beginners to the mighty, of all countries, each with an army,
 * most of them in a corps, and some in an office.
 * All features share them, so that an enemy of the arena is the same man on the map.
 */
export function makeLords(serverId: string): Player[] {
  const dice = new Dice(Number.parseInt(serverId, 36));
  const names = new Set<string>();
  while (names.size < COUNT) names.add(makeName(dice.next()));
  const lords = [...names].map((name, place) => {
    const rank = place / (COUNT - 1);
    const level = Math.round(LEVELS.lowest + (LEVELS.highest - LEVELS.lowest) * rank ** 1.5);
    const country = COUNTRIES[place % COUNTRIES.length];
    return makeLord({ id: FIRST_ID + place, name, country, level, rank }, dice);
  });
  for (const lord of lords) settle(lord, lords);
  corpsOf(lords);
  for (const country of COUNTRIES) courtOf(lords, country);
  return lords;
}

/** Who a lord is. */
export interface LordSeed {
  readonly id: number;
  readonly name: string;
  readonly country: COUNTRY_TYPE;
  readonly level: number;
  /** How far up he stands among all lords, from 0 to 1: the best generals follow the first ones. */
  readonly rank: number;
}

/** A lord with an army of his own. */
export function makeLord({ id, name, country, level, rank }: LordSeed, dice: Dice): Player {
  const people = [...choices.slice(Math.floor((1 - rank) * (choices.length - CROWD)))];
  const ids = Array.from({ length: CommonConfig.FORMATION_MAX_GENERAL }, () => {
    const [general] = people.splice(Math.floor(dice.next() * Math.min(CROWD, people.length)), 1);
    return general;
  });
  const player = makePlayer({ id, name, country, generalId: ids[0], isVeteran: false });
  player.buildings.set(BuildEnum.MAIN_CITY, level);
  player.info.soldier_num = RESERVE;
  player.lord.level = Math.ceil(level / 2);
  player.goods.add(REWARD_GOODS_TYPE.PRESTIGE, FAME * level ** 2);
  player.cityLook.skin = level > SPLENDID ? dice.choose(skins) : 0;
  for (const tech of STUDIED) player.techs.set(tech, Math.floor(level * STUDIOUS));
  if (level >= LEARNED) {
    player.library.set = 1 + ((id - FIRST_ID) % 3);
    player.library.books.push({ bookId: player.library.set, rank: 2, level: 5, exp: 0 });
  }
  player.towerFloor = Math.floor(HIGHEST_FLOOR * (level / LEVELS.highest) ** 1.3);
  player.generals.splice(0, Number.POSITIVE_INFINITY, ...ids.map((id) => makeGeneral(id, level)));
  player.defaultFormation = dice.choose(formationIds);
  const places = placesOf(player.defaultFormation, level);
  player.formations.set(player.defaultFormation, {
    level: Math.min(level, 50),
    generals: new Map(places.map((at, i) => [at, ids[i]])),
  });
  return player;
}
