/*
 * Lists the members of the player's legion and lets him act on the selected one. Showing the tab
 * requests the list, which arrives in batches; the end message swaps the finished list in, and
 * _reflashList redraws rows, selection and menu from it. Actions ask for confirmation and then
 * send a request, and the answers and notices heard in onLoad lead to a new request for the list.
 * So the rows change through a full reload and not by editing single records after an action.
 */
import { Account } from '@/cache/account/Account';
import { LegionMemberInfo } from '@/cache/new_world/LegionMemberInfo';
import { LegionRankInfo } from '@/cache/new_world/LegionRankInfo';
import { ask } from '@/core/common/ask';
import { CountDown } from '@/core/common/CountDown';
import { ReuseScrollCtl, ScrollReuseData } from '@/core/common/ReuseScrollCtl';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { LEGION_MEMBER_TYPE as Post } from '@/core/enum/LegionEnum';
import { NEW_WORLD_LEGION_POS } from '@/core/enum/NewWorldEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Button, instantiate, Label, Node, prefabRef, ref, ScrollView } from '@/engine';
import { StandingGeneral } from '@/modules/general/insight/StandingGeneral';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { levelText } from '@/utils/levelText';
import { MessageBox } from '@/utils/MessageBox';
import { warn } from '@/utils/warn';
import { figureOf } from './figureOf';
import { LegionMemberItem } from './LegionMemberItem';

const CONTENT = 'centerPanel/content';
const ORDERS = [
  'btn_look',
  'btn_appoint',
  'btn_remove',
  'btn_change_master',
  'btn_cancel_change',
  'btn_kickout',
] as const;
/**
 * Ties the names pushed in ordersFor to the real button names, so a misspelt one fails to compile.
 */
type Order = (typeof ORDERS)[number];

/** Distance of two rows. */
export const STEP = 55;

/** Text ids for a nomination and for a change of command, by result. */
const NOMINATED = [38, 39, 40, 37];
/**
 * The result is the index: 0 gives label 34 here and label 38 in NOMINATED, while 3 gives 37 in
 * both.
 */
const HANDED_OVER = [34, 35, 36, 37];
/** Highest result of a change of command that has begun or ended. */
const CHANGED = 1;
/**
 * Indexed by a member's position: 0 common, 1 leader, 2 deputy.
 */
const POSTS = ['legion.member.common', 'legion.member.leader', 'legion.member.deputy'];

/**
 * Members of the player's legion. The selected one is shown as a figure, with the actions for him.
 */
export class LegionMemberView extends UIView {
  _itemPrefab = prefabRef();

  private _scroll = ref(ReuseScrollCtl, `${CONTENT}/scroll`);
  private _myItem = ref(LegionMemberItem, `${CONTENT}/myLegion/content/legion_member_item`);
  private _count = ref(Label, `${CONTENT}/bottomBar/count`);
  private _exitBtn = ref(Button, `${CONTENT}/bottomBar/exit_btn`);
  private _transferNode = ref(Node, `${CONTENT}/bottomBar/transfer_node`);
  private _transferLabel = ref(Label, `${CONTENT}/bottomBar/transfer_node/lb_time`);
  private _heirLabel = ref(Label, `${CONTENT}/bottomBar/transfer_node/lb_new_leader`);
  private _figure = ref(StandingGeneral, 'centerPanel/figure');
  private _chosenName = ref(Label, 'centerPanel/plate/name');
  private _chosenPost = ref(Label, 'centerPanel/plate/post');
  private _menu = ref(Node, 'right_menu');
  /**
   * The names serve twice: as node paths here, and in _showChosen, where button.name is looked up
   * among the allowed orders.
   */
  private _orders = ORDERS.map((name) => ref(Node, `right_menu/${name}`));

  /** Members received since the last complete list. */
  private _tmpMemberList: LegionMemberInfo[] | null = null;
  /**
   * The last complete list, null before the first one. It stays on screen while a newer list is
   * still being collected.
   */
  private _memberDataList: LegionMemberInfo[] | null = null;
  /**
   * Null when nobody is selected; the plate then shows the player himself and the menu is hidden.
   */
  private _currentMemberInfo: LegionMemberInfo | null = null;
  private _scrollInited = false;

  /**
   * The first callback writes the remaining time, the second hides the transfer bar at the end and
   * redraws the rows from the list already held.
   */
  private readonly _transfer = new CountDown(
    this,
    (left) => {
      this._transferLabel.text = DateTimeUtil.downTime(left);
    },
    () => {
      this._transferNode.active = false;
      this._reflashList();
    },
  );

  override onLoad(): void {
    super.onLoad();
    this._menu.active = false;
    this._transferNode.active = false;
    // Leaving stays barred until a complete list is there. _onExitBtn counts a missing list as 0
    // members, so a leader would otherwise be asked to dissolve a legion that still has others in
    // it.
    this._exitBtn.interactable = false;
    this._myItem.markOwn();
    this.hear(Protocol.S_2_C_NEWWORLD_LEGION_MEMBERS_BEGIN, this._onNewWorldLegionMembersBegion);
    this.hear(Protocol.S_2_C_NEWWORLDLEGION_MEMBERS_END, this._onNewWorldLegionMembersEnd);
    this.hear(Protocol.S_2_C_NEWWORLD_HANDOVER_COMMANDER, this._newWorldHandoverCommander);
    this.hear(
      Protocol.S_2_C_NEWWORLD_NOMINATE_SUB_LEGION_COMMANDER,
      this._newWorldNominateSubLegionCommander,
    );
    this.hear(Protocol.S_2_C_NEWWORLD_ELIMINATE_FROM_LEGION, this._onChange);
    this.hear(Protocol.S_2_C_NEWWORLD_QUIT_LEGION_INFORM, this._onChange);
    this.hear(Protocol.S_2_C_NEWWORLD_COMMANDER_CHANGE_INFROM, this._onChange);
    this.on(EventEnum.NEW_WORLD_LEGION_UPDATE_MEMBER_LIST, this._onChange);
    this.on(EventEnum.NEW_WORLD_LEGION_NEW_MEMBER_NOTICE, this._onChange);
    // A lost link has taken the rest of a list.
    this.on(EventEnum.ROLE_LOAD, () => {
      this._tmpMemberList = null;
    });
  }

  override onTabShown(): void {
    this._reqList();
  }

  // The list

  private _reqList(): void {
    this.watch(Protocol.C_2_S_NEWWORLD_LEGIONMATE_INFO, {});
  }

  /** Reloads the list once for several messages about one change. */
  private _onChange(): void {
    this.soon(this._reqList);
  }

  private _onNewWorldLegionMembersBegion({
    member_ary,
  }: Answers['S_2_C_NEWWORLD_LEGION_MEMBERS_BEGIN']): void {
    // A list may come in several messages, which are appended here: batches of 50 and 12 leave 62
    // members for the end message to take over.
    this._tmpMemberList ??= [];
    this._tmpMemberList.push(...member_ary.map((member) => LegionMemberInfo.from(member)));
  }

  private _onNewWorldLegionMembersEnd({
    supp_leader,
    transfer_time,
  }: Answers['S_2_C_NEWWORLDLEGION_MEMBERS_END']): void {
    // An end message without any batch before it gives an empty list.
    const members = this._tmpMemberList ?? [];
    this._memberDataList = members;
    this._tmpMemberList = null;
    // A change of command is pending if both a successor and a time are given. If that successor
    // is not in the list, it is treated as none pending and the countdown is run with 0.
    const isPending = supp_leader > 0 && transfer_time > 0;
    const heir = isPending ? members.find(({ memberId }) => memberId === supp_leader) : undefined;
    if (heir) {
      // Stored in the record so that the row shows its transfer tag and ordersFor offers the
      // cancel button. This must precede _reflashList, which draws from the records.
      heir.changeState = transfer_time;
    }
    this._heirLabel.text = heir ? getText('legion.member.transfer', heir.name) : '';
    this._transferNode.active = this._transfer.run(heir ? transfer_time : 0);
    this._exitBtn.interactable = true;
    this._showCount(members.length);
    this._reflashList();
  }

  private _showCount(count: number): void {
    const level = legion().legionDetailInfo?.level;
    // Without a known legion level the maximum cannot be worked out, so the bare count is shown.
    this._count.text = level ? `${count}/${LegionRankInfo.getMaxMember(level)}` : count;
  }

  private _reflashList(): void {
    const members = this._memberDataList ?? [];
    const own = members.find(({ isOwn }) => isOwn);
    if (own) {
      this._myItem.initData(own, this._selItemCallBack);
    }
    // After a reload the selection still points to a record of the old list, so it is looked up
    // again by id; a member who has left becomes null. This comes before the scroll is refreshed,
    // because _fillRow marks rows by this field.
    this._currentMemberInfo = members.find((one) => isSame(one, this._currentMemberInfo)) ?? null;
    if (this._scrollInited) {
      this._scroll.refreshScroll(members);
    } else {
      // The scroll is created once, with its row prefab set beforehand; later lists go through
      // refreshScroll.
      this._scrollInited = true;
      const data = new ScrollReuseData(members, this._fillRow, STEP);
      data.subItem = instantiate(this._itemPrefab);
      this._scroll.createScroll(data);
    }
    this._showChosen();
  }

  /**
   * An arrow property, so that it keeps this when the scroll calls it. Rows are marked here as
   * well as in _showChosen, which reaches just the row nodes present at that moment.
   */
  private readonly _fillRow = (node: Node, member: LegionMemberInfo): void => {
    const row = node.getComponent(LegionMemberItem);
    row?.initData(member, this._selItemCallBack);
    row?.markSelected(this._currentMemberInfo);
  };

  // Selection

  /** Selects a member; a second tap deselects him. */
  private readonly _selItemCallBack = (member: LegionMemberInfo): void => {
    // Tapping member 7 selects him, tapping him again gives null. His row above the list uses the
    // same callback, so the player can select himself too.
    this._currentMemberInfo = isSame(member, this._currentMemberInfo) ? null : member;
    this._showChosen();
  };

  /** Shows the selected member, or else the player himself. */
  private _showChosen(): void {
    const { _currentMemberInfo: chosen } = this;
    // Before the first list the scroll may have no content, and the loop then has nothing to mark.
    for (const node of this._scroll.getComponent(ScrollView)?.content?.children ?? []) {
      node.getComponent(LegionMemberItem)?.markSelected(chosen);
    }
    const member = chosen ?? this._memberDataList?.find(({ isOwn }) => isOwn);
    if (member) {
      this._figure.show(figureOf(member.serverName + member.name));
      this._chosenName.text = member.name;
      this._chosenPost.text = `${getText(POSTS[member.position])} ${levelText(member.level)}`;
    }
    // The player gets no menu for himself, even when his own row is selected.
    this._menu.active = chosen !== null && !chosen.isOwn;
    if (chosen) {
      const allowed = ordersFor(chosen);
      for (const button of this._orders) {
        button.active = allowed.includes(button.name);
      }
    }
  }

  // Actions

  onLook(): void {
    this._withChosen((member) => {
      UIManager.instance.open(ViewModule.NEW_WORLD_LEGION_CITY, member);
    });
  }

  onAppoint(): void {
    this._confirm('new.world.legion.member.label26', nominate);
  }

  /** Dismisses a deputy; the server takes a second nomination as the dismissal. */
  onRemove(): void {
    this._confirm('new.world.legion.member.label27', nominate);
  }

  onChangeMaster(): void {
    this._confirm('new.world.legion.member.label28', handOver);
  }

  /** Cancels the change of command by sending it again. */
  onCancelChange(): void {
    // The same request starts and cancels a change of command, so sending it for a member without
    // a pending change would start one.
    if (this._currentMemberInfo?.changeState) {
      this._confirm('new.world.legion.member.label29', handOver);
    }
  }

  onKickout(): void {
    if (newWorld().isWarFighting) {
      warn('new.world.create.legion.tips');
    } else {
      this._confirm('new.world.legion.member.label25', expel);
    }
  }

  private _confirm(question: string, decide: (member_id: number) => void): void {
    // The id is captured when the question opens. _withChosen clears the selection right
    // afterwards, long before the player confirms, so the decision must not read
    // _currentMemberInfo.
    this._withChosen(({ memberId, name }) =>
      MessageBox.Show(getText(question, name), '', () => decide(memberId)),
    );
  }

  /** Runs an action for the selected member, and closes his menu. */
  private _withChosen(act: (member: LegionMemberInfo) => void): void {
    // Without a selection nothing happens. Otherwise the action runs first and the selection is
    // cleared after it, which also hides the menu.
    const { _currentMemberInfo: member } = this;
    if (member) {
      act(member);
      this._currentMemberInfo = null;
      this._showChosen();
    }
  }

  private _newWorldNominateSubLegionCommander({
    result,
  }: Answers['S_2_C_NEWWORLD_NOMINATE_SUB_LEGION_COMMANDER']): void {
    // A result outside the table gives undefined, which tell passes over in silence. The list is
    // reloaded whatever the result.
    tell(NOMINATED[result]);
    this._reqList();
  }

  private _newWorldHandoverCommander({
    result,
  }: Answers['S_2_C_NEWWORLD_HANDOVER_COMMANDER']): void {
    tell(HANDED_OVER[result]);
    // Results 0 and 1 reload the list; 2 and 3 just show their text, since nothing has changed.
    if (result >= 0 && result <= CHANGED) {
      this._reqList();
    }
  }

  // Leaving

  _onExitBtn(): void {
    const { isLeader } = legion();
    // The order of the checks matters: war bars everybody, an ordinary member or deputy may quit,
    // and a leader may dissolve the legion when he is its last member. A leader with 5 members
    // gets the label23 warning, one with 1 member gets the question.
    if (newWorld().isWarFighting) {
      warn('new.world.create.legion.tips');
    } else if (!isLeader) {
      MessageBox.Show(getText('new.world.legion.member.label47'), '', doMemberLeave);
    } else if ((this._memberDataList?.length ?? 0) > 1) {
      warn('new.world.legion.member.label23');
    } else {
      MessageBox.Show(getText('new.world.legion.member.label46'), '', doLeaderLeave);
    }
  }
}

/**
 * Both are functions, so each use reads the current role and a change of post takes effect without
 * reopening the view.
 */
const legion = () => Account.get().role.legion;
const newWorld = () => Account.get().role.newWorld;

/**
 * Whether two records are the same member. Account ids repeat across servers, but not within a
 * legion.
 */
const isSame = (one: LegionMemberInfo, other: LegionMemberInfo | null): boolean =>
  one.memberId === other?.memberId;

function tell(text?: number): void {
  if (text) {
    inform(`new.world.legion.member.label${text}`);
  }
}

/** Names of the buttons that the player's post allows for a member. */
function ordersFor({ position, changeState }: LegionMemberInfo): readonly string[] {
  // Looking is open to everybody. For a deputy with no change pending, the leader gets look,
  // remove, change master and kick out; for a common member he gets appoint in place of remove.
  const orders: Order[] = ['btn_look'];
  if (legion().isLeader) {
    orders.push(
      position === Post.DEPUTY_COMMANDER ? 'btn_remove' : 'btn_appoint',
      changeState ? 'btn_cancel_change' : 'btn_change_master',
      'btn_kickout',
    );
  } else if (
    newWorld().legionPosition === NEW_WORLD_LEGION_POS.DEPUTY &&
    position === Post.NORMAL
  ) {
    // A deputy may expel common members, but neither the leader nor another deputy.
    orders.push('btn_kickout');
  }
  return orders;
}

/**
 * Used for appointing and for dismissing. No callback is given, as the view hears the answer
 * itself and both tells the result and reloads the list there.
 */
const nominate = (member_id: number): void =>
  ask(
    Protocol.C_2_S_NEWWORLD_NOMINATE_SUB_LEGION_COMMANDER,
    { member_id },
    Protocol.S_2_C_NEWWORLD_NOMINATE_SUB_LEGION_COMMANDER,
  );

const handOver = (member_id: number): void =>
  ask(
    Protocol.C_2_S_NEWWORLD_HANDOVER_COMMANDER,
    { member_id },
    Protocol.S_2_C_NEWWORLD_HANDOVER_COMMANDER,
  );

/**
 * Any result but 0 warns of a refusal. The view also hears this answer and reloads the list
 * through _onChange, whichever result it carries.
 */
const expel = (member_id: number): void =>
  ask(
    Protocol.C_2_S_NEWWORLD_ELIMINATE_FROM_LEGION,
    { member_id },
    Protocol.S_2_C_NEWWORLD_ELIMINATE_FROM_LEGION,
    { onAnswer: ({ result }) => result !== 0 && warn('legion.member.kick.refused') },
  );

/**
 * A refused request is recognised by the legion detail message in place of the quit answer;
 * doLeaderLeave does the same for dissolving.
 */
const doMemberLeave = (): void =>
  ask(Protocol.C_2_S_NEWWORLD_QUIT_LEGION, {}, Protocol.S_2_C_NEWWORLD_QUIT_LEGION, {
    refusal: Protocol.S_2_C_NEWWORLD_LEGION_DETAIL_INFO,
  });

const doLeaderLeave = (): void =>
  ask(Protocol.C_2_S_NEWWORLD_DISSOLVE_LEGION, {}, Protocol.S_2_C_NEWWORLD_DISSOLVE_LEGION, {
    refusal: Protocol.S_2_C_NEWWORLD_LEGION_DETAIL_INFO,
  });
