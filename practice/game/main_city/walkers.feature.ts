/*
 * Keeps a small crowd of people in the city and pays silver for answering one of them. Whoever is
 * answered leaves, and keep-alive requests fill the gaps later, one person per pause. The list of
 * walkers and the time of the next arrival are shared by both handlers.
 */
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { PatrolJson } from '@/static_data/PatrolJson';
import { draw, roll } from '../dice';
import { feature } from '../feature';
import { table } from '../table';
import { endOf } from '../time';

/** Largest number of people in the city at once. */
const CROWD = 4;
/** Seconds until the next person. */
const PAUSE = 3600;

/**
 * Object keys are strings; as numbers they can be compared with the ids in requests.
 */
const idents = Object.keys(table(PatrolJson).data.Mans[0].UtilityMan).map(Number);

/** People in the main city who ask questions, and reward the answers. */
export default feature((_player, { on, send, atLogin, gain }) => {
  const walkers = draw(idents, CROWD).map((ident) => ({ ident, eventId: 0, index: 0 }));
  let nextAt = 0;

  atLogin(() => send(Protocol.S_2_C_PATROL_NPC_INFO, { npcInfos: walkers }));

  on(Protocol.C_2_S_PATROL_NPC_REWARD, ({ npcId, selectId }) => {
    const place = walkers.findIndex(({ ident }) => ident === npcId);
    if (place < 0) return;
    // Leaving before the reward is given means that a repeated request finds nobody and earns
    // nothing.
    walkers.splice(place, 1);
    nextAt = endOf(PAUSE);
    const reward = { costType: Kind.COIN, value: 20 * (1 + roll(5)) };
    gain({ ...reward, multiplyLv: 1 });
    send(Protocol.S_2_C_PATROL_REWARD, { rewards: [reward] });
    send(Protocol.S_2_C_PATROL_NPC_CHOOSE, { npcId, selectId });
  });

  on(Protocol.C_2_S_KEEP_ALIVE, () => {
    // Each arrival starts the pause again, so if two people leave together, the second gap is
    // filled an hour after the first.
    if (walkers.length === CROWD || Date.now() < nextAt) return;
    const [ident] = draw(
      idents.filter((one) => !walkers.some((walker) => walker.ident === one)),
      1,
    );
    const npcInfo = { ident, eventId: 0, index: 0 };
    walkers.push(npcInfo);
    nextAt = endOf(PAUSE);
    send(Protocol.S_2_C_PATROL_NPC_ADD, { npcInfo });
  });
});
