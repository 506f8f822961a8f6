/*
 * Shows the members of the player's corps and changes their posts: dismissal, promotion by one
 * step and handing over the leadership. A smaller post number is a higher post, and the
 * comparisons and the sorting rest on that. Each change is checked first, then made in the corps,
 * and only then sent to the members and the players concerned, because the messages read the new
 * posts.
 */
import { CropsPositionEnum as Post, CropsRightEnum as Right } from '@/core/enum/CropsEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { LOWEST_HEIR } from '@/rules/corps';
import { rowsOf } from '../../tables';
import { feature } from '../feature';
import { now } from '../time';
import { CorpsOffice } from './CorpsOffice';
import { DISMISSALS, GONE, PROMOTIONS, RISEN, SUCCESSIONS } from './corpsTexts';
import { memberInfo } from './memberInfo';
import { rest } from './rest';

/**
 * Indexed by post number. `lowRank` is the last rank in the corps that still qualifies for the
 * post.
 */
const posts = rowsOf<{ name: string; lowRank: number }>('Types', 'Position.0.Type');

/**
 * Members of the player's corps, and their posts. A refused request is answered with the present
 * list.
 */
export default feature((player, service) => {
  const { on, send, atLogin } = service;
  const office = new CorpsOffice(player, service);

  atLogin(() => office.tellStanding());

  /** Sends the member ids, highest posts first. */
  const tellMembers = () => {
    // Sorted as a copy, since `sort` works in place and would reorder the corps' own list.
    const members = [...(office.corps?.members ?? [])].sort((one, other) => one.post - other.post);
    send(Protocol.S_2_C_LOAD_ALL_CROPS_MEMBER_ID, {
      acc_id: player.id,
      crops_member_id: members.map((one) => one.player.id),
    });
  };
  on(Protocol.C_2_S_LOAD_CROPS_MEMBER_ID, tellMembers);

  on(Protocol.C_2_S_LOAD_CROPS_MEMBER_INFO_PER_PAGE, ({ crops_member_id_list }) => {
    const { corps } = office;
    if (!corps) return;
    // Ids that are not in the corps, such as those of members who have just left, are dropped.
    const members = crops_member_id_list.flatMap((id) => corps.find(id) ?? []);
    send(Protocol.S_2_C_LOAD_CROPS_MEMBER_INFO_PER_PAGE, {
      server_second: now(),
      crops_member_info_list: members.map((member) => memberInfo(corps, member, office)),
    });
  });

  on(Protocol.C_2_S_FIRE_MEMBER, ({ member_id }) => {
    const corps = office.corpsFor(Right.RIGHT_KICK_LEGION_MEMBER);
    const member = corps?.find(member_id);
    const { member: own } = office;
    // Only lower posts can be dismissed: an officer at post 3 can remove someone at 4, but not at
    // 3 or 2. This also keeps him from dismissing himself.
    if (!corps || !own || !member || member.post <= own.post) {
      tellMembers();
      return;
    }
    const { player: fired } = member;
    corps.dismiss(member);
    const refresh_time = rest(fired);
    // The dismissed player is no longer a member, so `tellMembers` below does not reach him and he
    // needs messages of his own.
    office.tell(fired, (tell) => {
      tell(Protocol.S_2_C_EXIT_CROPS, { result: ServerRetEnum.SUCCESS, e_type: 1, refresh_time });
    });
    office.tellStanding(fired);
    office.tell(fired, (tell) => office.tellDetails([corps], tell));
    office.tellMembers(corps, (tell) => tell(Protocol.S_2_C_FIRE_MEMBER, { member_id }));
    office.write(corps, fired, DISMISSALS);
    office.comment(corps, GONE, fired);
  });

  on(Protocol.C_2_S_ADVANCE_POSITION, ({ member_id }) => {
    const { corps, member } = office;
    // Rank 0 stands for no corps and is refused below, since it would otherwise pass every
    // `lowRank`.
    const rank = corps && member ? corps.rankOf(member) : 0;
    const next = (member?.post ?? Post.LEADER) - 1;
    // A player can promote only himself. With a `lowRank` of 5, ranks 1 to 5 qualify and 6 does
    // not. A post missing from the table counts as 0, which no rank meets.
    const isReady = member_id === player.id && rank > 0 && rank <= (posts[next]?.lowRank ?? 0);
    // The top post cannot be reached by promotion; it changes hands only through the transfer
    // below.
    if (!corps || !member || !isReady || next <= Post.LEADER) {
      tellMembers();
      return;
    }
    // Returns the member who had to exchange posts, if there is one; the ids and posts of the
    // answer are 0 otherwise. `member.post` already holds the new post from here on.
    const other = corps.promote(member);
    const answer = {
      acc_id: player.id,
      position_id: member.post,
      exchange_acc_id: other?.player.id ?? 0,
      exchange_position_id: other?.post ?? 0,
    };
    office.tellMembers(corps, (tell) => tell(Protocol.S_2_C_ADVANCE_POSITION, answer));
    office.tellStanding();
    if (other) office.tellStanding(other.player);
    office.write(corps, player, PROMOTIONS, { post: posts[member.post].name });
    office.comment(corps, RISEN, player);
  });

  on(Protocol.C_2_S_TRANSFER_CROPS_POSITION, ({ member_id }) => {
    const corps = office.corpsFor(Right.RIGHT_TRANSFER_LEADER);
    const heir = corps?.find(member_id);
    const { member } = office;
    // Only a member ranked no lower than `LOWEST_HEIR` can take over, and never the leader
    // himself.
    if (!corps || !member || !heir || heir === member || corps.rankOf(heir) > LOWEST_HEIR) {
      tellMembers();
      return;
    }
    // Written while both still hold their old posts.
    office.write(corps, heir.player, SUCCESSIONS);
    // An exchange keeps the number of holders of each post unchanged: after a handover to someone
    // at post 4, the former leader is at 4.
    [member.post, heir.post] = [heir.post, member.post];
    const answer = {
      acc_id: player.id,
      recver_acc_id: member_id,
      recver_position_id: member.post,
    };
    office.tellMembers(corps, (tell) => tell(Protocol.S_2_C_TRANSFER_CROPS_POSITION, answer));
    office.tellStanding();
    office.tellStanding(heir.player);
  });
});
