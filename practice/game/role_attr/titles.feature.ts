import { CommonConfig } from '@/core/config/CommonConfig';
import { Protocol } from '@/network/protocol/Protocol';
import { ArenaLadder } from '../arena/ArenaLadder';
import { feature } from '../feature';
import { Tournament } from '../tournament/Tournament';

/** Last rank with a title in the nation, the arena and the tournament. */
const TITLED = 3;

/** Titles beside the lord's name, of which he can use one. */
export default feature((player, service) => {
  const { on, send } = service;
  const titleIn = (ladder: Pick<ArenaLadder, 'rankOf'>, openLevel: number) => {
    const rank = player.level < openLevel ? 0 : ladder.rankOf(player);
    return rank <= TITLED ? rank : 0;
  };
  const sendTitles = () =>
    send(Protocol.S_2_C_MASTER_TITLE_INFO, {
      select: player.title,
      officer: player.office <= TITLED ? player.office : 0,
      athletics_rank: titleIn(ArenaLadder.of(service), CommonConfig.ARENA_OPEN_LEVEL),
      tournament_rank: titleIn(Tournament.of(service), CommonConfig.QUN_XIONG_OPEN_LEVEL),
    });

  on(Protocol.C_2_S_MASTER_TITLE_INFO, sendTitles);
  on(Protocol.C_2_S_MASTER_TITLE_SELECT, ({ title }) => {
    // Selecting the present title removes it.
    player.title = player.title === title ? 0 : title;
    sendTitles();
  });
});
