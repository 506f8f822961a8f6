import type { COUNTRY_TYPE } from '@/core/enum/TypeEnum';
import { SoulsJson } from '@/static_data/SoulsJson';
import type { Dice } from '../../battle/Dice';
import { makeVeteran } from '../general/generals';
import { makeLord } from '../lords';
import type { Player } from '../Player';
import { table } from '../table';
import type { City } from './City';
import cityRows from './data/cities.json';
import legionRows from './data/legions.json';
import lordRows from './data/lords.json';
import serverRows from './data/servers.json';
import { Legion } from './Legion';
import { Warlord } from './Warlord';

const souls = Object.values(table(SoulsJson).json);
const LEVELS = lordRows.map(({ level }) => level);
const LOWEST = Math.min(...LEVELS);
const HIGHEST = Math.max(...LEVELS);
/** Bonuses of the strongest warlord: factors for his soldiers and attributes. */
const MEN = 1.6;
const STRENGTH = 8;
/** Levels of his weapon souls and of his appointment stage. */
const SOULS = 16;
const STAGE = 4;

/** Initial legions of simulated lords. */
export function foundLegions(): Legion[] {
  return legionRows.map((row) => {
    const { id, name, country, icon, level, city, declaration, notice, levelLimit } = row;
    const legion = new Legion(id, name, country, row);
    const isOpen = row.autoApply > 0;
    return Object.assign(legion, { icon, level, city, declaration, notice, levelLimit, isOpen });
  });
}

/** Simulated warlords of all servers that share this new world. */
export function raiseWarlords(legions: readonly Legion[], dice: Dice): Warlord[] {
  return lordRows.map((row) => {
    const { id, name, country, level, contribute, score, door, manner } = row;
    const rank = (level / HIGHEST) ** (2 / 3);
    const player = makeLord({ id, name, country: country as COUNTRY_TYPE, level, rank }, dice);
    player.isAbroad = true;
    strengthen(player);
    const server = serverRows.find((one) => one.id === row.server) ?? serverRows[0];
    const warlord = Object.assign(new Warlord(player, server), { contribute, score, door, manner });
    legions.find((legion) => legion.id === row.legion)?.enroll(warlord, row.post);
    return warlord;
  });
}

/** Distributes the cities for the middle of the season in which the server starts. */
export function occupy(cities: ReadonlyMap<number, City>, legions: readonly Legion[]): void {
  for (const { city: id, country, legions: shares } of cityRows) {
    const city = cities.get(id);
    if (!city) continue;
    city.country = country;
    for (const share of shares) {
      const legion = legions.find((one) => one.id === share.id);
      if (legion) city.shares.set(legion, share.score);
    }
  }
}

/** Strengthens a warlord by his level, so that the best ones can match any player. */
function strengthen(player: Player): void {
  const { generals, level, powerShares, soulLevels } = player;
  const years = (level - LOWEST) / (HIGHEST - LOWEST);
  generals.splice(0, generals.length, ...generals.map(({ id }) => makeVeteran(id, level)));
  for (const general of generals) {
    general.max_soldiers = Math.round(general.max_soldiers * (1 + MEN * years));
    general.current_soldiers = general.max_soldiers;
  }
  for (const { ident } of souls) soulLevels.set(ident, Math.round(SOULS * years));
  player.stageLevel = Math.round(STAGE * years);
  powerShares.medalRate = STRENGTH * years;
}
