/*
 * Answers requests about a player's generals: the whole list, single generals and recruitment. The
 * map of recruits holds the ids on offer with their levels. It starts from the first recruits,
 * grows through onGain, and loses an entry when that general is hired into the player's own list.
 * The player's power is told at login and again after each recruit request.
 */
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { feature } from '../feature';
import { makeGeneral, priceOfGeneral } from '../generals';
import { tellPower } from '../power';

const { SUCCESS, FAILED } = ServerRetEnum;
/** The records in one message. */
const PAGE = 100;
const LAST_PAGE = -1;
/** Who waits to be recruited when a role begins. */
const FIRST_RECRUITS = [5, 27, 65, 71];

/** The player's generals, and those whom he may recruit. */
export default feature((player, { on, send, atLogin, pay, onGain }) => {
  const { generals, info } = player;
  /** Their levels by their ids. */
  const recruits = new Map(
    FIRST_RECRUITS.filter((id) => generals.every((one) => one.id !== id)).map((id) => [id, 1]),
  );
  const find = (id: number) => generals.find((one) => one.id === id);

  atLogin(() => {
    tellPower(player, send);
    send(Protocol.S_2_C_GENERAL_EXTRA_ALL_SKIN_LIST, { skinList: [] });
  });

  on(Protocol.C_2_S_ALLGENERAL_INFO, () => {
    // With 250 generals three messages go out, of 100, 100 and 50 records, and the last alone
    // carries -1 in is_over. An empty list sends nothing, so generals[0] exists whenever it is
    // read.
    for (let from = 0; from < generals.length; from += PAGE) {
      send(Protocol.S_2_C_ALLGENERAL_INFO, {
        is_rebuild_soldier_free: 1,
        rebuild_soldier_nums: 0,
        gold_sudden_nums: 0,
        main_general_id: generals[0].id,
        is_over: from + PAGE < generals.length ? 0 : LAST_PAGE,
        generals: generals.slice(from, from + PAGE),
      });
    }
  });
  on(Protocol.C_2_S_GETRECRUIT_GENERAL_IDS, () => {
    // Packs two numbers into one, the level above the lowest 16 bits: id 27 at level 1 becomes
    // 65,563.
    const ids = [...recruits].map(([id, level]) => id + level * 2 ** 16);
    send(Protocol.S_2_C_CRUITEGENRALIDS, { ids });
  });
  on(Protocol.C_2_S_GENERAL_INFOS, ({ general_id }) => {
    // A general whom the player lacks is made up for this answer and not stored.
    const data = find(general_id) ?? makeGeneral(general_id, recruits.get(general_id) ?? 1);
    send(Protocol.S_2_C_GENERALINFOS, { res: SUCCESS, data });
  });

  onGain(Kind.GENERAL, (id) => {
    if (find(id)) return;
    recruits.set(id, 1);
    send(Protocol.S_2_C_ADD_GENARAL_CRUITED, { genaralId: id });
  });
  on(Protocol.C_2_S_RECRUIT_GENRAL, ({ general_id }) => {
    const level = recruits.get(general_id);
    const price = { costType: Kind.MILITARY, value: priceOfGeneral(general_id) };
    // The payment comes last, so nothing is asked of a player who has no such recruit or no room.
    const isHired = level && generals.length < info.general_nums_max && pay(price);
    if (isHired) {
      recruits.delete(general_id);
      generals.push(makeGeneral(general_id, level));
    }
    send(Protocol.S_2_C_CRUITEGENERAL_RES, { res: isHired ? SUCCESS : FAILED, general_id });
    tellPower(player, send);
  });

  on(Protocol.C_2_S_SWORN_CONDITION_INFO, ({ general_id }) =>
    send(Protocol.S_2_C_SWORN_CONDITION_INFO, { general_id, items: [] }),
  );
});
