/*
 * Lets a player raise technologies and the navy one level at a time. Levels of the studied
 * technologies are kept in `techs`, that of the navy in `info`. An accepted request changes the
 * level first and then sends it together with the player's power. A refused one is answered with
 * the list of present levels.
 */
import { CommonConfig } from '@/core/config/CommonConfig';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { priceOfNavy, priceOfTech, STUDIED, topOfTech } from '@/rules/technology';
import type { TechRow } from '@/static_data/TechJson';
import { rowsOf } from '../../tables';
import { feature } from '../feature';
import { tellPower } from '../power';
import { now } from '../time';

const rows = rowsOf<TechRow>('Tech', 'Tech');
/** Levels that a veteran account can still gain. */
const LEVELS_LEFT = 5;

/** Technologies for the army and the city, paid with merit. */
export default feature((player, { on, send, pay }) => {
  const { techs, buildings, info, progress, deeds } = player;
  const levelOf = (id: number) => techs.get(id) ?? 0;
  const topOf = (id: number) => {
    const { increase } = rows[id].LevelLimit[0];
    return topOfTech(increase, buildings.get(BuildEnum.MILITARY) ?? 0);
  };
  const count = () => {
    progress.tech_level_total = STUDIED.reduce((sum, id) => sum + levelOf(id), 0);
  };
  for (const [place, id] of STUDIED.entries()) {
    // Places count from 0, so with a top of 30 the first technology starts at 25, the second at
    // 20, and from the sixth on they start at 0.
    if (player.isVeteran) techs.set(id, Math.max(0, topOf(id) - LEVELS_LEFT * (place + 1)));
  }
  count();

  const tell = () =>
    send(Protocol.S_2_C_TECHNOLOGY_LOAD, {
      techs: STUDIED.map((id) => ({ id, level: levelOf(id) })),
    });
  on(Protocol.C_2_S_TECHNOLOGY_LOAD, tell);

  /** The request contains the present level, so that a repeated one does not count twice. */
  on(Protocol.C_2_S_TECHNOLOGY_INTERSIFY, ({ id, level }) => {
    // The list is asked first because `topOf` needs a row for the id; the price below waits for
    // `isDue` for the same reason.
    const isDue = STUDIED.includes(id) && level === levelOf(id) && level < topOf(id);
    const price = isDue ? priceOfTech(rows[id].Cost[0].increase, level) : 0;
    if (!isDue || !pay({ costType: Kind.MILITARY, value: price })) {
      tell();
      return;
    }
    techs.set(id, level + 1);
    count();
    deeds.add('research');
    send(Protocol.S_2_C_TECHNOLOGY_INTERSIFY, { id, level: level + 1, tech_time: now() });
    tellPower(player, send);
  });

  on(Protocol.C_2_S_NAVY_LEVEL_UP, () => {
    const { navy_level } = info;
    // The navy is bound by the player's own level: at level 40 it can go from 39 to 40 and no
    // further. Without a `baseLevel` in the table it is open from the start.
    const isOpen = player.level >= (rows[CommonConfig.NAVY_TECH_ID].LevelLimit[0].baseLevel ?? 0);
    const price = { costType: Kind.MILITARY, value: priceOfNavy(navy_level) };
    if (!isOpen || navy_level >= player.level || !pay(price)) {
      tell();
      return;
    }
    info.navy_level++;
    deeds.add('research');
    send(Protocol.S_2_C_NAVY_LEVEL_UP, { level: info.navy_level });
    tellPower(player, send);
  });
});
