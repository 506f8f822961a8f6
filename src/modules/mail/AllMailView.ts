/*
 * Shows a mailbox in three stages. The cached list of ids and kinds says which mails a tab has;
 * the records for those ids are asked for and gathered between S_2_C_MAIL_BEGIN and
 * S_2_C_MAIL_END; then they are filtered, sorted and handed to the list and the open letter. The
 * selection travels back from the rows as the event MAIL_ITEM_SELECT. Deleting and drawing rewards
 * send requests, and the handlers of the answers change what is shown.
 */
import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { ask } from '@/core/common/ask';
import { CommonHeadView } from '@/core/common/CommonHeadView';
import { List } from '@/core/common/List';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { MailDrawResult } from '@/core/enum/MailEnum';
import { MAIL_TYPE, REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Label, Node, ref, type Toggle, ToggleGroup } from '@/engine';
import { type Answer, Connection } from '@/network/Connection';
import { exactId } from '@/network/exactId';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { type MailIdTypes, MailRecord } from '@/network/protocol/ProtocolMail';
import { getCostInfo } from '@/static_data/costInfo';
import { getText } from '@/utils/getText';
import { inform, informOf } from '@/utils/inform';
import { MessageBox } from '@/utils/MessageBox';
import { MessageBoxOption } from '@/utils/MessageBoxOption';
import { warn } from '@/utils/warn';
import { isWaiting, MailItem } from './MailItem';
import { MailLetter } from './MailLetter';
import { readRewards } from './readRewards';

const { MAIL_TYPE_ALL, MAIL_TYPE_SYS, MAIL_TYPE_PLAYER, MAIL_TYPE_BATTLE } = MAIL_TYPE;
/** Kinds of mail in the tabs, from left to right. */
const KINDS = [MAIL_TYPE_ALL, MAIL_TYPE_SYS, MAIL_TYPE_PLAYER, MAIL_TYPE_BATTLE];
/**
 * Only the second number of the count, as in 12/60; this view refuses no mail because of it.
 */
const CAPACITY = 60;
/** The length of a message counts its number, too. */
const NUMBER_BYTES = 4;
/** Number of titles in a question about several mails. */
const NAMED = 4;

/** Recipient and subject of a new mail. */
export interface MailDraft {
  readonly name: string;
  readonly title: string;
}

/** The mailbox: the letters of one kind, and the one that lies open. Ticks and choices belong to mails, not to rows. */
export class AllMailView extends UIView {
  private _btnGroup = ref(ToggleGroup, 'btn_group');
  private _list = ref(List, 'mail_list_bg');
  private _tips = ref(Node, 'tips');
  private _mailTime = ref(Label, 'mail_time');
  private _letter = ref(MailLetter, 'letter');
  private _head = ref(CommonHeadView, 'head/common_head_ui');

  private _mailType = MAIL_TYPE_ALL;
  private _param: MailDraft | null = null;
  /**
   * Ids and kinds of the mails in every tab, while _mailList holds the full records of the current
   * tab alone.
   */
  private _allMailList: readonly MailIdTypes[] = [];
  /** Mails that are arriving, and the shown ones, the newest first. */
  private _batch = new Map<number, MailRecord>();
  private _mailList: readonly MailRecord[] = [];
  /**
   * Looked up by id in _showMails, because every loading parses new record objects for the same
   * mails.
   */
  private _selected: MailRecord | null = null;
  /** Index of the selected mail; after its removal the next one takes its place. */
  private _selectIdx = 0;
  /**
   * Shared with the rows through initItem: they add and remove ids in it, so a tick survives when
   * its row is reused for another mail.
   */
  private readonly _ticked = new Set<number>();

  /**
   * Stores the values only; start or onRaised shows them afterwards.
   */
  override init(type = MAIL_TYPE_ALL, draft: MailDraft | null = null): void {
    this._mailType = type;
    this._param = draft;
  }

  /** The player wants to write to somebody. */
  override onRaised(type?: MAIL_TYPE, draft?: MailDraft): void {
    // Without a draft the open mailbox keeps its tab and its mails.
    if (draft) {
      this.init(type, draft);
      this._showTab();
    }
  }

  override onLoad(): void {
    super.onLoad();
    this.hear(Protocol.S_2_C_MAIL_BEGIN, this._onMailBegin);
    this.hear(Protocol.S_2_C_MAIL_INFO, this._onMailInfo);
    this.hear(Protocol.S_2_C_MAIL_END, this._updateMailList);
    this.hear(Protocol.S_2_C_DELMAIL_RES, this._delMailRes);
    this.hear(Protocol.S_2_C_GET_REWARD_REPLY, this._getRewardReplay);
    this.hear(Protocol.S_2_C_MAIL_DRAW_ALL_REWARD, this._mailDrawAllReward);
    this.on(EventEnum.MAIL_ITEM_SELECT, this._itemSelect);
    this.on(EventEnum.NEW_MAIL, this._onNewMail);
    this._list.setRenderHandler(this._renderHandler, this);
    this._list.setSelectHandler(this._seletHandler, this);
    this._head.initData(
      () => this._closeMySelf(),
      [REWARD_GOODS_TYPE.COIN, REWARD_GOODS_TYPE.GOLD],
    );
  }

  override start(): void {
    super.start();
    this._takeList();
    this._showTab();
  }

  /** Takes the letters over; with that they are no longer new. */
  private _takeList(): void {
    const { mail } = Account.get().role;
    this._allMailList = mail.allMailList;
    // Reset before the events below, so that a listener that looks at the flag finds it false.
    mail.isHasNewMail = false;
    EventCenter.instance.emit(EventEnum.NEW_MAIL_TIPS);
    EventCenter.instance.emit(EventEnum.MENU_GET_TIPS);
  }

  private _showTab(): void {
    this._loadMailInfos();
    // Toggles and KINDS must have the same order, here and in menuClick. The mails have been asked
    // for above, so the toggle needs no click to load them.
    this._btnGroup.toggles[KINDS.indexOf(this._mailType)]?.setSilently(true);
    // Opening the mailbox on the players' tab goes straight on to writing; without a draft the
    // fields are empty. A click on the tab does not do this, as it runs through menuClick.
    if (this._mailType === MAIL_TYPE_PLAYER) {
      this._write(this._param?.name, this._param?.title);
    }
  }

  // Tabs

  menuClick({ node }: Toggle): void {
    UIManager.instance.hide(ViewModule.MAIL_REPLY_PANEL);
    this._mailType = KINDS[this._btnGroup.node.children.indexOf(node)];
    // Forgets the choice, so that the first mail of the new tab opens: _showMails finds no known
    // id and falls back to index 0.
    this._selected = null;
    this._selectIdx = 0;
    this._list.scrollView?.scrollToTop();
    this._loadMailInfos();
  }

  /** Asks for the mails of the tab. */
  private _loadMailInfos(): void {
    const recvMailId = this._allMailList
      .filter(({ mail_type }) => this._isShown(mail_type))
      .map(({ mail_id }) => mail_id);
    // Counts all mails, whichever tab is open.
    this._showCount(this._allMailList.length);
    this._tips.active = recvMailId.length === 0;
    if (recvMailId.length > 0) {
      Connection.get().send(Protocol.C_2_S_RECV_MAIL, { recvMailId });
    } else {
      // With no ids there is nothing to ask for, so the old records are dropped and the empty list
      // takes the same path as a finished delivery.
      this._batch.clear();
      this._updateMailList();
    }
  }

  private _isShown(type: MAIL_TYPE): boolean {
    // A kind without a tab of its own appears only under MAIL_TYPE_ALL.
    return this._mailType === MAIL_TYPE_ALL || type === this._mailType;
  }

  private _showCount(count: number): void {
    this._mailTime.text = `${getText('mail.count')}${count}/${CAPACITY}`;
  }

  private _onNewMail(): void {
    // The ids must be renewed first, since _loadMailInfos asks only for those it finds in
    // _allMailList. The open mail stays open, as it is found again by its id.
    this._takeList();
    this._loadMailInfos();
  }

  // The mails arrive

  private _onMailBegin(): void {
    this._batch.clear();
  }

  private _onMailInfo({ data_len, pp }: Answer<Answers['S_2_C_MAIL_INFO']>): void {
    // With readPos 10 and data_len 104 the records end at 110, because four of the 104 bytes are
    // the message number. A data_len of 4 gives no records.
    const end = pp.readPos + data_len - NUMBER_BYTES;
    while (pp.readPos < end && pp.readAvailable > 0) {
      const mail = Connection.get().parsePacket(MailRecord, pp);
      // A mail that comes twice in a delivery replaces its former record and makes no second row.
      this._batch.set(mail.id, mail);
    }
  }

  /** Mails of a tab that the player has left may still arrive. */
  private _updateMailList(): void {
    this._mailList = [...this._batch.values()]
      .filter(({ type }) => this._isShown(type))
      .sort((one, other) => (exactId(other.id) > exactId(one.id) ? 1 : -1));
    this._showMails();
  }

  private _showMails(): void {
    const known = this._mailList.findIndex(({ id }) => id === this._selected?.id);
    const last = Math.max(0, this._mailList.length - 1);
    // If the last of five mails is open at index 4 and gets deleted, the limit is 3 and the new
    // last one opens. If index 1 goes, the index stays 1 and the following mail moves up. An empty
    // list gives index 0 and no mail.
    this._selectIdx = known >= 0 ? known : Math.min(this._selectIdx, last);
    this._selected = this._mailList[this._selectIdx] ?? null;
    this._updateMailInfo();
    // Comes last, because _renderHandler compares each row with _selected.
    this._list.array = this._mailList;
  }

  private _updateMailInfo(): void {
    this._letter.show(this._selected);
  }

  // The list

  private _renderHandler(_index: number, item: Node, mail: MailRecord): void {
    const row = item.getComponent(MailItem);
    row?.initItem(mail, this._ticked);
    // For the open mail this emits MAIL_ITEM_SELECT, so merely drawing its row leads to
    // _itemSelect and marks it as read.
    row?.setSelect(mail.id === this._selected?.id);
  }

  private _seletHandler(index: number, item: Node): void {
    this._selectIdx = index;
    item.getComponent(MailItem)?.setSelect(true);
  }

  /** A row shows itself as the selected one: its mail counts as read, and lies open from now on. */
  private _itemSelect({ node }: { node: Node }): void {
    const mail = node.getComponent(MailItem)?.mail;
    if (!mail) {
      return;
    }
    this._read(mail);
    // Drawing the row of the open mail ends here, and the letter is not built anew.
    if (mail.id === this._selected?.id) {
      return;
    }
    const former = this._selected;
    this._selected = mail;
    if (former) {
      // _showMails may have opened this mail without its row being drawn, so it can still be
      // unread. For a read one this does nothing.
      this._read(former);
      this._rowOf(former.id)?.setSelect(false);
    }
    this._updateMailInfo();
  }

  private _read(mail: MailRecord): void {
    if (mail.state === 0) {
      Connection.get().send(Protocol.C_2_S_READL_MAIL, { mail_id: mail.id });
      // Anything but 0 counts as read, so the server is told once per record, however often the
      // row is drawn.
      mail.state = 2;
      this._rowOf(mail.id)?.updateStatus();
    }
  }

  /** Row of a mail; undefined if it is out of view. */
  private _rowOf(id: number): MailItem | undefined {
    return this._rows.find(({ mail }) => mail?.id === id);
  }

  private get _rows(): MailItem[] {
    return this._list.items.flatMap((item) => item.getComponent(MailItem) ?? []);
  }

  // Deleting

  /**
   * Asks before it deletes what is chosen or, without a tick, everything in the tab. What arrives while the player
   * thinks stays.
   */
  _delAllMail(): void {
    const all = this._mailList;
    if (all.length === 0) {
      return;
    }
    const chosen = this._chosen;
    // Decided when the question is asked, so the answer does what the text said even if ticks
    // change meanwhile.
    const isAnyTicked = this._rows.some(({ isTicked }) => isTicked);
    const titles = chosen.slice(0, NAMED).map(({ title }) => `《${title}》`);
    const option = isAnyTicked
      ? new MessageBoxOption(getText('mail.delete.chosen', chosen.length, titles.join('')))
      : new MessageBoxOption(getText('mail.delete.all', all.length));
    option.tips = isAnyTicked ? '' : getText('mail.delete.tips');
    // Ids rather than records, as a delivery during the question replaces the records.
    const asked = new Set(all.map(({ id }) => id));
    option.success = () => (isAnyTicked ? this._okDelBtn(chosen) : this._okDelAllBtn(asked));
    MessageBox.Show(option);
  }

  /** The mails that are ticked in view, and the one that lies open. */
  private get _chosen(): MailRecord[] {
    const ticked = this._rows.flatMap(({ isTicked, mail }) => (isTicked && mail ? [mail] : []));
    // The set drops the open mail if its row is ticked as well. It compares objects, not ids.
    return [...new Set(this._selected ? [...ticked, this._selected] : ticked)];
  }

  /** Ends at a mail whose rewards would be lost. */
  _okDelBtn(chosen: readonly MailRecord[]): void {
    for (const mail of chosen) {
      if (isWaiting(mail)) {
        warn('dialog.mail.error4');
        return;
      }
      // Only a request: the mail leaves the lists in _delMailRes.
      Connection.get().send(Protocol.C_2_S_DEL_MAIL, { mail_id: mail.id });
    }
    if (chosen.length > 0) {
      Connection.get().send(Protocol.C_2_S_MAIL_INFO);
      this._loadMailInfos();
    }
  }

  /** Mails with rewards stay. Not every server keeps them by itself. */
  _okDelAllBtn(asked: ReadonlySet<number>): void {
    const done = this._mailList.filter((mail) => asked.has(mail.id) && !isWaiting(mail));
    // Of ten mails, two with rewards and one that arrived during the question leave seven, which
    // are deleted singly. Only if nothing has to stay does the single request for the whole kind
    // go out.
    if (done.length < this._mailList.length) {
      for (const { id } of done) {
        Connection.get().send(Protocol.C_2_S_DEL_MAIL, { mail_id: id });
      }
      Connection.get().send(Protocol.C_2_S_MAIL_INFO);
      return;
    }
    this._letter.show(null);
    this._showCount(0);
    Connection.get().send(Protocol.C_2_S_DEL_ALLMAIL, { mail_type: this._mailType });
    Connection.get().send(Protocol.C_2_S_MAIL_INFO);
  }

  /** A mail that the server refuses to delete is gone already. */
  private _delMailRes({ delMailId }: Answers['S_2_C_DELMAIL_RES']): void {
    this._ticked.delete(delMailId);
    this._allMailList = this._allMailList.filter(({ mail_id }) => mail_id !== delMailId);
    this._mailList = this._mailList.filter(({ id }) => id !== delMailId);
    this._showCount(this._allMailList.length);
    // Opens the neighbour if the deleted mail was the open one.
    this._showMails();
  }

  // Rewards

  _getReward(): void {
    if (this._selected) {
      ask(
        Protocol.C_2_S_MAIL_REWARD,
        { mail_id: this._selected.id },
        Protocol.S_2_C_GET_REWARD_REPLY,
      );
    }
  }

  _oneKeyGet(): void {
    ask(Protocol.C_2_S_MAIL_DRAW_ALL_REWARD, {}, Protocol.S_2_C_MAIL_DRAW_ALL_REWARD);
  }

  private _getRewardReplay({ mail_id, reply }: Answers['S_2_C_GET_REWARD_REPLY']): void {
    const mail = this._mailList.find(({ id }) => id === mail_id);
    if (reply !== MailDrawResult.GRANTED) {
      sayWhy(reply);
    } else if (mail && isWaiting(mail)) {
      // Must run before _empty, which clears the reward text. As isWaiting is false afterwards, a
      // repeated answer announces nothing.
      for (const { info } of readRewards(mail.reward)) {
        tellReward(info.name, info.num);
      }
      this._empty(mail);
    }
  }

  private _mailDrawAllReward(answer: Answers['S_2_C_MAIL_DRAW_ALL_REWARD']): void {
    const { draw_mail_ids, mail_rewards, err_code } = answer;
    for (const mail_id of draw_mail_ids) {
      // Drawing from a mail counts as reading it.
      Connection.get().send(Protocol.C_2_S_READL_MAIL, { mail_id });
    }
    for (const { cost_type, item_id, num } of mail_rewards) {
      tellReward(getCostInfo(cost_type, item_id).name, num);
    }
    // Some rewards may have been drawn before the error, so both messages can appear.
    if (err_code !== 0) {
      sayWhy(err_code);
    } else if (draw_mail_ids.length === 0) {
      inform('mail.reward.none');
    }
    Connection.get().send(Protocol.C_2_S_MAIL_INFO);
  }

  /** Marks the rewards of a mail as taken. */
  private _empty(mail: MailRecord): void {
    // With this isWaiting turns false, and the mail may be deleted.
    mail.get_state = 1;
    mail.reward = '';
    this._rowOf(mail.id)?.showRewardMark();
    if (mail.id === this._selected?.id) {
      // Redraws the letter without its rewards before the effect plays.
      this._updateMailInfo();
      this._letter.celebrate();
    }
  }

  // Writing

  _newMail(): void {
    this._write();
  }

  _replayMail(): void {
    this._write(this._selected?.senderName, this._selected?.title);
  }

  /**
   * The defaults also serve _replayMail when no mail is open, as undefined becomes an empty field.
   */
  private _write(name = '', title = ''): void {
    UIManager.instance.open(ViewModule.MAIL_REPLY_PANEL, name, title);
  }

  private _closeMySelf(): void {
    // The writing panel is a view of its own and would otherwise stay open.
    UIManager.instance.hide(ViewModule.MAIL_REPLY_PANEL);
    this.disposeSelf();
  }
}

function tellReward(name: string, num: number): void {
  informOf(`${getText('lucydial.getreward')}${name}*${num}`);
}

function sayWhy(result: MailDrawResult): void {
  // Expects a refusal: any result except NO_ROOM, even a granted one, would give the general
  // message.
  warn(result === MailDrawResult.NO_ROOM ? 'dialog.mail.error5' : 'mail.reward.refused');
}
