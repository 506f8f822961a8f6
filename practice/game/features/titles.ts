import { CommonConfig } from '@/core/config/CommonConfig';
import { Protocol } from '@/network/protocol/Protocol';
import { ArenaLadder } from '../ArenaLadder';
import { feature } from '../feature';

/** The first ranks of the arena are titles. */
const TITLED = 3;

/** Titles beside the lord's name, of which he wears one. */
export default feature((player, service) => {
  const { on, send } = service;
  const ranks = player.isVeteran
    ? { officer: 1, tournament_rank: 3 }
    : { officer: 0, tournament_rank: 0 };
  let select = 0;

  const arenaTitle = () => {
    if (player.level < CommonConfig.ARENA_OPEN_LEVEL) return 0;
    const rank = ArenaLadder.of(service).rankOf(player);
    return rank <= TITLED ? rank : 0;
  };
  const sendTitles = () =>
    send(Protocol.S_2_C_MASTER_TITLE_INFO, { select, ...ranks, athletics_rank: arenaTitle() });

  on(Protocol.C_2_S_MASTER_TITLE_INFO, sendTitles);
  on(Protocol.C_2_S_MASTER_TITLE_SELECT, ({ title }) => {
    // Whoever chooses the title that he wears takes it off.
    select = select === title ? 0 : title;
    sendTitles();
  });
});
