import { Protocol } from '@/network/protocol/Protocol';
import { feature } from '../feature';

/** Titles beside the lord's name, of which he wears one. */
export default feature((player, { on, send }) => {
  const ranks = player.isVeteran
    ? { officer: 1, athletics_rank: 2, tournament_rank: 3 }
    : { officer: 0, athletics_rank: 0, tournament_rank: 0 };
  let select = 0;

  const sendTitles = () => send(Protocol.S_2_C_MASTER_TITLE_INFO, { select, ...ranks });

  on(Protocol.C_2_S_MASTER_TITLE_INFO, sendTitles);
  on(Protocol.C_2_S_MASTER_TITLE_SELECT, ({ title }) => {
    // Whoever chooses the title that he wears takes it off.
    select = select === title ? 0 : title;
    sendTitles();
  });
});
