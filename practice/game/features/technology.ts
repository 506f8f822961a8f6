/*
 * Gives each technology of the table level 100 for veterans and 0 for others, once at setup; the
 * sum goes to the player's progress, and the list answers load requests.
 */
import { Protocol } from '@/network/protocol/Protocol';
import { rowsOf } from '../../tables';
import { feature } from '../feature';

const ids = Object.keys(rowsOf('Tech', 'Tech')).map(Number);

/** What the player's scholars have found out. */
export default feature((player, { on, send }) => {
  const techs = ids.map((id) => ({ id, level: player.isVeteran ? 100 : 0 }));
  player.progress.tech_level_total = techs.reduce((sum, { level }) => sum + level, 0);

  on(Protocol.C_2_S_TECHNOLOGY_LOAD, () => send(Protocol.S_2_C_TECHNOLOGY_LOAD, { techs }));
});
