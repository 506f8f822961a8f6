/*
 * Registers, for one player, the handlers that found, leave and describe corps. Each handler asks
 * the player's CorpsOffice for his corps or his rights, changes the shared corps or hall, and only
 * then sends, because the messages are built from the state as it is at that moment. A refused
 * request is answered too, with the player's standing or with FAILED, so that the client does not
 * wait in vain.
 */
import { CropsRightEnum as Right } from '@/core/enum/CropsEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { REWARD_GOODS_TYPE as Kind, MAX_LIMIT } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { CropsIdName } from '@/network/protocol/ProtocolCrops';
import { pack } from '../../link/codec';
import { feature } from '../feature';
import { typeValue } from '../table';
import { CorpsOffice, listOf } from './CorpsOffice';
import { GONE } from './corpsTexts';
import { isResting, rest } from './rest';

const { SUCCESS, FAILED } = ServerRetEnum;
/** Markup in corps texts except for colours, the only tag that the client shows. */
const MARKUP = /<(?!\/?font\b)[^>]*>?/g;

/** Corps of the server: founding, texts and disbanding. */
export default feature((player, service) => {
  const { on, send, pay } = service;
  const office = new CorpsOffice(player, service);
  if (player.isVeteran && !player.isAbroad) office.hall.receive(player);

  on(Protocol.C_2_S_LOAD_CROPS_INFO, () => {
    const names = office.hall.corps.map(({ id: crops_id, name: crops_name }) =>
      pack(CropsIdName, { crops_id, crops_name }),
    );
    send(Protocol.S_2_C_LOAD_ALL_CROPS_ID_NAME_BEGIN, {});
    send(Protocol.S_2_C_LOAD_ALL_CROPS_ID_NAME, {}, listOf(names));
    send(Protocol.S_2_C_LOAD_ALL_CROPS_ID_NAME_END, {});
  });

  // An id that the hall does not find becomes an empty list, which flatMap drops, so the other
  // corps are still described.
  on(Protocol.C_2_S_LOAD_CROPS_INFO_PER_PAGE, ({ crops_id_list }) =>
    office.tellDetails(
      crops_id_list.flatMap((id) => office.hall.find(id) ?? []),
      send,
    ),
  );

  // Founding and disbanding

  on(Protocol.C_2_S_CREATE_CROPS, ({ crops_name, declare_content }) => {
    const { hall } = office;
    const name = crops_name.trim();
    // An empty name counts as taken: a name of mere spaces is trimmed to '' and fails here.
    const isFree = name && !/[<>%]/.test(name) && hall.isNameFree(name);
    const price = {
      costType: Kind.COIN,
      value: typeValue('MaxLimit', MAX_LIMIT.CREATE_LEGION_COST),
    };
    // Paying has to stay last in this chain: it takes the price as it is asked, so every other
    // reason to refuse must have been ruled out before.
    if (!isFree || isResting(player) || office.corps || hall.wishOf(player) || !pay(price)) {
      office.tellStanding();
      return;
    }
    const corps = hall.found(player, name);
    corps.declaration = declare_content.replace(MARKUP, '');
    send(Protocol.S_2_C_CREATE_CROPS, {
      crops_id: corps.id,
      crops_name: name,
      crops_id_2: corps.id,
      crops_leader_name: player.name,
      level: corps.level,
      country_id: corps.country,
      world_rank: hall.rankOf(corps),
      current_num: corps.members.length,
      max_num: corps.room,
      declare_content: corps.declaration,
      board_content: corps.board,
    });
    office.tellStanding();
    office.tellDetails([corps], send);
  });

  on(Protocol.C_2_S_EXIT_CROPS, () => {
    const { hall, corps, member } = office;
    const isAlone = corps?.members.length === 1;
    // A leader may leave when he is the last member; otherwise the corps would go on without a
    // leader.
    if (!corps || !member || (corps.leader === player && !isAlone)) {
      send(Protocol.S_2_C_EXIT_CROPS, { result: FAILED, e_type: 0, refresh_time: 0 });
      return;
    }
    corps.dismiss(member);
    send(Protocol.S_2_C_EXIT_CROPS, { result: SUCCESS, e_type: 0, refresh_time: rest(player) });
    office.tellStanding();
    office.tellDetails([corps], send);
    office.comment(corps, GONE, player);
    if (isAlone) {
      // The applicants are copied before the corps is disbanded, and told afterwards, so that
      // their standing no longer reflects an application to it.
      const applicants = [...corps.applicants];
      hall.disband(corps);
      for (const applicant of applicants) office.tellStanding(applicant);
      // All players hear of this, not just former members, since each client can load the names of
      // all corps.
      office.tellEveryone((tell) => tell(Protocol.S_2_C_DISBAND_CROPS, { crops_id: corps.id }));
    }
  });

  // Texts and details

  on(Protocol.C_2_S_DECLARE_MESSAGE, ({ message }) => {
    const corps = office.corpsFor(Right.RIGHT_EDIT_DECLARATION);
    if (corps) corps.declaration = message.replace(MARKUP, '');
    send(Protocol.S_2_C_DECLARE_MESSAGE, { result: corps ? SUCCESS : FAILED });
    if (corps) office.tellMembers(corps, (tell) => office.tellDetails([corps], tell));
  });

  on(Protocol.C_2_S_UPDATE_BOARD_MESSAGE, ({ board_content }) => {
    const rights = [Right.RIGHT_EDIT_DECLARATION, Right.RIGHT_EDIT_NOTICE];
    // Either right is enough. Without one, corpsFor has already sent the player his standing
    // before FAILED follows.
    const corps = office.corpsFor(...rights);
    if (corps) corps.board = board_content.replace(MARKUP, '');
    send(Protocol.S_2_C_UPDATE_BOARD_MESSAGE, { result: corps ? SUCCESS : FAILED });
    if (corps) office.tellMembers(corps, (tell) => office.tellDetails([corps], tell));
  });
});
