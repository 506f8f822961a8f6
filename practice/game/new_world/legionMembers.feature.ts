/*
 * Lists the members and applicants of the player's legion and carries out its officers' orders on
 * them. A handler first asks the tent for the legion: legionOf gives none to a player who may not
 * give the order, and the request then ends in a refusal instead of a change. Lists go out in
 * batches followed by a closing message. Changes of posts and membership are followed by the
 * legion's details, while a planned change of command is kept as an heir in the legion's books
 * until its time has come.
 */
import { LEGION_MEMBER_TYPE as Post, JOIN_LEGIOM as Result } from '@/core/enum/LegionEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { feature } from '../feature';
import { endOf } from '../time';
import type { Legion } from './Legion';
import { booksOf } from './LegionBooks';
import { LegionTent } from './LegionTent';
import { applicantOf, memberOf, nameOf } from './legionNews';
import { clockOf } from './news';
import type { Warlord } from './Warlord';

/** Number of list entries in one message. */
const BATCH = 20;
/** Largest number of deputies. */
const DEPUTIES = 2;
/** Seconds until a change of command takes effect. */
const HAND_OVER = 7200;

/** Answers to an officer's order; repeating an order revokes it. */
enum Order {
  DONE = 0,
  UNDONE = 1,
  IMPOSSIBLE = 2,
  FORBIDDEN = 3,
}

/**
 * 45 entries make batches of 20, 20 and 5. An empty list makes no batch, so its reader gets the
 * closing message alone.
 */
const inBatches = <Item>(items: readonly Item[]): Item[][] =>
  Array.from({ length: Math.ceil(items.length / BATCH) }, (_, batch) =>
    items.slice(batch * BATCH, (batch + 1) * BATCH),
  );

/** Members of the player's legion, their posts, and applications. */
export default feature((player, service) => {
  const { on, send } = service;
  const tent = new LegionTent(player, service);

  on(Protocol.C_2_S_NEWWORLD_LEGIONMATE_INFO, () => {
    const { legion } = tent;
    // Comes before members and heir are read, so that a change of command settled here already
    // shows in the list.
    if (legion) tent.settleCommand(legion);
    // Sorts a copy by post, then by contribution from the largest down; the legion keeps its own
    // order.
    const members = (legion?.members ?? []).toSorted(
      (one, other) => rankOf(one) - rankOf(other) || other.contribute - one.contribute,
    );
    for (const batch of inBatches(members)) {
      send(Protocol.S_2_C_NEWWORLD_LEGION_MEMBERS_BEGIN, { member_ary: batch.map(memberOf) });
    }
    const heir = legion && booksOf(legion).heir;
    send(Protocol.S_2_C_NEWWORLDLEGION_MEMBERS_END, {
      supp_leader: heir?.warlord.id ?? 0,
      transfer_time: heir ? clockOf(heir.at) : 0,
    });
  });

  // Posts

  const memberBy = (legion: Legion, id: number) => legion.members.find((one) => one.id === id);

  on(Protocol.C_2_S_NEWWORLD_NOMINATE_SUB_LEGION_COMMANDER, ({ member_id }) => {
    const legion = tent.legionOf();
    const member = legion && memberBy(legion, member_id);
    const nominate = (): Order => {
      if (!legion) return Order.FORBIDDEN;
      if (!member || member === tent.self) return Order.IMPOSSIBLE;
      // Checked before the number of deputies, so that one can be dismissed while both posts are
      // taken.
      if (member.post === Post.DEPUTY_COMMANDER) {
        member.post = Post.NORMAL;
        return Order.UNDONE;
      }
      const deputies = legion.members.filter(({ post }) => post === Post.DEPUTY_COMMANDER);
      if (deputies.length >= DEPUTIES) return Order.IMPOSSIBLE;
      member.post = Post.DEPUTY_COMMANDER;
      return Order.DONE;
    };
    const result = nominate();
    send(Protocol.S_2_C_NEWWORLD_NOMINATE_SUB_LEGION_COMMANDER, { member_id, result });
    if (legion) tent.tellDetails(legion);
    // The member concerned is told his standing too, since his post may have changed.
    if (member) tent.tellStanding(member);
  });

  on(Protocol.C_2_S_NEWWORLD_HANDOVER_COMMANDER, ({ member_id }) => {
    const legion = tent.legionOf();
    const warlord = legion && memberBy(legion, member_id);
    const handOver = (): Order => {
      if (!legion) return Order.FORBIDDEN;
      if (!warlord || warlord === tent.self) return Order.IMPOSSIBLE;
      const books = booksOf(legion);
      const isTakenBack = books.heir?.warlord === warlord;
      // Naming the heir again takes the order back. Naming another member replaces him and starts
      // the two hours anew.
      books.heir = isTakenBack ? null : { warlord, at: endOf(HAND_OVER) };
      return isTakenBack ? Order.UNDONE : Order.DONE;
    };
    send(Protocol.S_2_C_NEWWORLD_HANDOVER_COMMANDER, { member_id, result: handOver() });
  });

  /** Removes a member; deputies can remove only members without a post. */
  on(Protocol.C_2_S_NEWWORLD_ELIMINATE_FROM_LEGION, ({ member_id }) => {
    const legion = tent.legionOf(Post.DEPUTY_COMMANDER);
    const member = legion && memberBy(legion, member_id);
    // A commander may remove members of whatever post, a deputy just those without one. The next
    // line excludes the player himself and times of war.
    const isBelow = tent.self?.post === Post.COMMANDER || member?.post === Post.NORMAL;
    const mayGo = member && member !== tent.self && isBelow && !tent.realm.isWar;
    if (mayGo) tent.dismiss(member, true);
    // Here 0 means success. mayGo is undefined if there is no such member, which counts as a
    // refusal.
    send(Protocol.S_2_C_NEWWORLD_ELIMINATE_FROM_LEGION, { result: mayGo ? 0 : 1 });
    if (legion && mayGo) tent.tellDetails(legion);
  });

  // Applications

  on(Protocol.C_2_S_NEWWORLD_APPLYLIST, () => {
    const { legion } = tent;
    // Asks for membership, not for a post, so ordinary members can read the list as well.
    const applicants = legion ? booksOf(legion).applicants : [];
    for (const batch of inBatches(applicants)) {
      const applicant_ary = batch.map(applicantOf);
      send(Protocol.S_2_C_NEWWORLD_LEGION_APPLY_LIST_BEGIN, { applicant_ary });
    }
    send(Protocol.S_2_C_NEWWORLD_LEGION_APPLY_LIST_END, {});
  });

  /** Admits a lord, who may have joined another legion or gone home since he applied. */
  const accept = (legion: Legion, lord?: Warlord): Result => {
    if (!lord) return Result.NOTIN_NEWWORLD;
    // He must still be on this legion's list: an approval can't bring in somebody who didn't
    // apply.
    if (lord.legion || !booksOf(legion).applicants.includes(lord)) return Result.ALREADY_JOIN;
    if (booksOf(legion).isFull) return Result.MEMBER_FULL;
    tent.admit(lord, legion);
    return Result.SUCCESS;
  };

  on(Protocol.C_2_S_NEWWORLD_APPROVE_JOIN_LEGION, ({ acc_id, server_id, is_confirm }) => {
    // While the tent is closed the request is handled as if there were no legion: nobody is
    // admitted, and the application stays on the list.
    const legion = tent.isClosed ? null : tent.legionOf();
    // The id counts only together with its server.
    const lord = tent.realm.warlords.find(
      ({ id, server }) => id === acc_id && server.id === server_id,
    );
    const isWanted = legion && is_confirm > 0;
    // Turning a lord down is a success too; is_confirm in the answer tells the two apart.
    const result = isWanted ? accept(legion, lord) : Result.SUCCESS;
    // A full legion keeps the application for later. After an admission, a refusal or a lord's
    // joining elsewhere it is dropped.
    if (legion && lord && result !== Result.MEMBER_FULL) booksOf(legion).forget(lord);
    send(Protocol.S_2_C_NEWWORLD_APPROVE_JOIN_LEGION, {
      is_confirm: isWanted ? 1 : 0,
      result,
    });
    if (legion) tent.tellDetails(legion);
  });

  on(Protocol.C_2_S_NEWWORLD_BATCH_APPROVAL_JOIN_LEGION, ({ is_confirm }) => {
    const legion = tent.isClosed ? null : tent.legionOf();
    if (!legion) {
      send(Protocol.S_2_C_NEWWORLD_APPROVE_JOIN_LEGION, { is_confirm: 0, result: 0 });
      return;
    }
    const books = booksOf(legion);
    // With room for 30, 27 members and five applicants, the first three on the list get in. slice
    // makes a copy, so the loop below doesn't depend on changes to the list.
    const admitted =
      is_confirm > 0 ? books.applicants.slice(0, books.room - legion.members.length) : [];
    for (const warlord of admitted) {
      tent.forget(warlord);
      legion.enroll(warlord);
    }
    // Applicants without room stay on the list.
    const isFull = is_confirm > 0 && books.applicants.length > 0;
    // Refusing everybody empties the list in place, so the books keep the same array.
    if (!is_confirm) books.applicants.length = 0;
    // Members get one message for the whole group instead of one for each newcomer; the houses are
    // changed after that.
    if (admitted.length) {
      const member_ary = admitted.map((one) => ({ member_id: one.id, ...nameOf(one) }));
      tent.tellMembers(legion, (tell) =>
        tell(Protocol.S_2_C_NEWWORLD_BATCH_JOIN_LEGION, { legion_id: legion.id, member_ary }),
      );
      for (const one of admitted) tent.realm.rehouse(one);
    }
    // In the example of five applicants for three places, two are left, and the answer says that
    // the legion is full although three were admitted.
    const result = isFull ? Result.MEMBER_FULL_FAIL : Result.SUCCESS;
    send(Protocol.S_2_C_NEWWORLD_APPROVE_JOIN_LEGION, { is_confirm, result });
    tent.tellDetails(legion);
  });
});

/** Sort key of a post: the commander first, then his deputies. */
const rankOf = ({ post }: Warlord): number =>
  [Post.COMMANDER, Post.DEPUTY_COMMANDER, Post.NORMAL].indexOf(post);
