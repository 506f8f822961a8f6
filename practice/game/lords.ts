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
/** First id of simulated lords; players' ids are higher. */
const FIRST_ID = 1000;
/** Tower floor of the strongest lord. */
const HIGHEST_FLOOR = 168;
/** Level from which lords have a military book. */
const BOOK_LEVEL = 240;
/** Level of a lord's technologies, as a share of his own. */
const TECH_SHARE = 0.8;
/**
 * Prestige of a lord for each square of his level, which gives the strongest one the highest
 * office.
 */
const FAME = 9;
/** Number of reserve soldiers, which never run out. */
const RESERVE = 1_000_000_000;
/** Number of generals with a suitable rank among whom a lord's are chosen. */
const GENERAL_CHOICES = 30;
/** Generals to choose from, the best first. */
const choices = chooseGenerals(30);
/** Level from which a lord's city has a bought skin. */
const SKIN_LEVEL = 60;
const skins = Object.values(table(CityFacadeJson).json)
  .filter(({ type }) => type <= 3)
  .map(({ ident }) => ident);
const COUNTRIES = [COUNTRY_TYPE.SHU, COUNTRY_TYPE.WU, COUNTRY_TYPE.WEI];

/**
 * Simulated lords of a server, as opponents and neighbours of its players: of all levels and
 * countries, each with an army, most of them in a corps, and some with an office. All features
 * share them, so that an enemy in the arena is the same lord on the map.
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

/** Seed of a simulated lord. */
export interface LordSeed {
  readonly id: number;
  readonly name: string;
  readonly country: COUNTRY_TYPE;
  readonly level: number;
  /** Rank among all lords from 0 to 1, which decides on the quality of his generals. */
  readonly rank: number;
}

/** Simulated lord with an army. */
export function makeLord({ id, name, country, level, rank }: LordSeed, dice: Dice): Player {
  const people = [...choices.slice(Math.floor((1 - rank) * (choices.length - GENERAL_CHOICES)))];
  const ids = Array.from({ length: CommonConfig.FORMATION_MAX_GENERAL }, () => {
    const [general] = people.splice(
      Math.floor(dice.next() * Math.min(GENERAL_CHOICES, people.length)),
      1,
    );
    return general;
  });
  const player = makePlayer({ id, name, country, generalId: ids[0], isVeteran: false });
  player.buildings.set(BuildEnum.MAIN_CITY, level);
  player.info.soldier_num = RESERVE;
  player.lord.level = Math.ceil(level / 2);
  player.goods.add(REWARD_GOODS_TYPE.PRESTIGE, FAME * level ** 2);
  player.cityLook.skin = level > SKIN_LEVEL ? dice.choose(skins) : 0;
  for (const tech of STUDIED) player.techs.set(tech, Math.floor(level * TECH_SHARE));
  if (level >= BOOK_LEVEL) {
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
