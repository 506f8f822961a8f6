import { Account } from '@/cache/account/Account';
import type { ChatLine } from '@/cache/chat/ChatLine';
import { ChatItemType } from '@/core/enum/ChatEnum';
import { loadFor } from '@/core/manager/loadFor';
import { UIManager } from '@/core/manager/UIManager';
import { UIPoolMgr } from '@/core/manager/UIPoolMgr';
import { type Node, ScrollView, SpriteAtlas } from '@/engine';
import { ChatMsgBase } from './ChatMsgBase';
import { CHAT_PICTURES } from './Speech';

/** Seconds from one line to the next where they come one by one. */
const STEP = 0.06;
/** Distance from either end, at which more lines are added. */
const NEAR_END = 10;
/** Up to this distance from the newest line the list follows it. */
const NEAR_NEWEST = 30;
const FOLLOW_SECONDS = 0.2;
/** Seconds after a new line in which others are gathered: a busy chat moves in steps, else nobody could read it. */
const GATHERING = 0.5;
/** Number of lines up to which the list does not scroll. */
const FEW = 4;
/** When there are more lines on the screen, only the newest stay there. */
const MOST = { rows: 80, kept: 40 };
/** Number of unread lines from which new ones wait until the player has scrolled down. */
const MOST_AHEAD = 200;

/** A line on the screen. */
interface Row {
  readonly line: ChatLine;
  readonly item: ChatMsgBase;
}

/** Whether what a change is for is still to be seen. */
type IsWanted = () => boolean;

/**
 * The lines of one channel: at first as many as fill the screen, then older ones as the player scrolls up, and new ones
 * as they come. Lines are taken from pools, which may let one wait; so whatever changes the list waits for its turn.
 */
export class ChatLineList extends ScrollView {
  /** Number of older lines added at once. */
  private readonly _onceAddNum = 4;
  private _isLoading = false;
  /** Newer lines have been left out. */
  private _isBehind = false;

  /** Lines of the channel, and those on the screen; the oldest first. */
  private _msgList: readonly ChatLine[] = [];
  private _rows: Row[] = [];
  /** New lines that come with the next step; none at all while the chat is quiet. */
  private _gathered: ChatLine[] | null = null;

  /** Ends with the last change that waits. */
  private _turn: Promise<void> = Promise.resolve();
  /** Counts the fillings: changes that were meant for an earlier one are dropped. */
  private _fillings = 0;

  override onLoad(): void {
    // The pictures in the lines have to be loaded before their heights are measured.
    this._turn = new Promise((resolve) => {
      loadFor(
        this,
        CHAT_PICTURES,
        SpriteAtlas,
        () => resolve(),
        () => resolve(),
      );
    });
  }

  override onEnable(): void {
    super.onEnable();
    // A new line must not make the renderer go through everything else on the screen.
    this.content?.view.enableRenderGroup();
  }

  override onDisable(): void {
    this._fillings++;
    this._clear();
    super.onDisable();
  }

  /** Shows the lines of another channel, the newest at the foot. */
  load(lines: readonly ChatLine[]): void {
    this.stopScroll();
    this._fillings++;
    this._msgList = lines;
    // The waiting lines are part of the new list, or belong to the former channel.
    this._gathered &&= [];
    this._inTurn((isWanted) => this._fill(isWanted));
  }

  /** Shows a line that has just come; `lines` are all of the channel by now. */
  add(line: ChatLine, lines: readonly ChatLine[]): void {
    this._msgList = lines;
    if (this._gathered) {
      this._gathered.push(line);
    } else {
      this._gathered = [line];
      this._showGathered();
    }
  }

  /** Scrolled to an end, the list goes on there. */
  protected override onScroll(): void {
    const { y } = this.offset;
    if (y <= NEAR_END && !this._isLoading && this._olderCount > 0) {
      this._isLoading = true;
      this._inTurn((isWanted) => this._addOlder(isWanted));
    } else if (this._isBehind && y >= this.maxOffset.y - NEAR_END) {
      this.load(this._msgList);
    }
  }

  private _inTurn(change: (isWanted: IsWanted) => Promise<void>): void {
    const filling = this._fillings;
    const isWanted = () => filling === this._fillings && this.isRunning;
    this._turn = this._turn
      .then(() => (isWanted() ? change(isWanted) : undefined))
      .catch((error) => console.error('The chat cannot show a line:', error));
  }

  // Changes

  private async _fill(isWanted: IsWanted): Promise<void> {
    this._clear();
    let height = 0;
    for (const line of [...this._msgList].reverse()) {
      const row = await this._makeRow(line, isWanted);
      if (!row) {
        return;
      }
      this._rows.unshift(row);
      height += row.item.node.height;
      if (height >= UIManager.instance.realHeight) {
        break;
      }
    }
    this._layOut();
    this._revealTexts();
    this.scrollToBottom();
  }

  private async _addOlder(isWanted: IsWanted): Promise<void> {
    const end = this._olderCount;
    const older: Row[] = [];
    for (const line of this._msgList.slice(Math.max(0, end - this._onceAddNum), end)) {
      const row = await this._makeRow(line, isWanted, older.length * STEP);
      if (!row) {
        older.forEach(giveBack);
        return;
      }
      older.push(row);
    }
    this._rows.unshift(...older);
    // The line that is being read stays in its place.
    const { y } = this.offset;
    this._layOut();
    this.scrollToOffset({ y: y + heightOf(older) });
    this._isLoading = false;
  }

  private readonly _showGathered = (): void => {
    const lines = this._gathered ?? [];
    this._gathered = lines.length > 0 ? [] : null;
    if (lines.length > 0) {
      this._inTurn((isWanted) => this._addNewest(lines, isWanted));
      this.scheduleOnce(this._showGathered, GATHERING);
    }
  };

  private async _addNewest(lines: readonly ChatLine[], isWanted: IsWanted): Promise<void> {
    const follows = this._isAtNewest;
    if (this._isBehind || (!follows && this._rows.length >= MOST_AHEAD)) {
      this._isBehind = true;
      return;
    }
    // Lines that came while the list was being filled are there already, or further up.
    const newest = this._rows.at(-1)?.line;
    const later = new Set(newest && this._msgList.slice(this._msgList.indexOf(newest) + 1));
    for (const line of lines.filter((one) => !newest || later.has(one))) {
      const row = await this._makeRow(line, isWanted);
      if (!row) {
        return;
      }
      this._rows.push(row);
    }
    if (follows && this._rows.length > MOST.rows) {
      this._dropOldest();
    }
    this._layOut();
    if (follows && this._msgList.length > FEW) {
      this.scrollToBottom(FOLLOW_SECONDS);
    }
  }

  private _dropOldest(): void {
    const dropped = this._rows.splice(0, this._rows.length - MOST.kept);
    const y = this.offset.y - heightOf(dropped);
    dropped.forEach(giveBack);
    this._layOut();
    this.scrollToOffset({ y });
  }

  private _clear(): void {
    this._rows.forEach(giveBack);
    this._rows = [];
    this._isLoading = false;
    this._isBehind = false;
    this._layOut();
  }

  // Lines

  /** Number of lines before those on the screen. */
  private get _olderCount(): number {
    const shown = new Set(this._rows.map(({ line }) => line));
    return Math.max(
      0,
      this._msgList.findIndex((line) => shown.has(line)),
    );
  }

  /** Whether the player sees the newest line, or is on his way there. */
  private get _isAtNewest(): boolean {
    const { content, down, isHeld } = this;
    const height = content?.parent?.height ?? 0;
    const isLeaving = isHeld || down.speed < 0;
    return !isLeaving && down.goal + height > (content?.height ?? 0) - NEAR_NEWEST;
  }

  /** The oldest line stands at the top. */
  private _layOut(): void {
    const { content } = this;
    if (!content) {
      return;
    }
    let height = 0;
    for (const { item } of this._rows) {
      if (item.node.parent !== content) {
        content.addChild(item.node);
      }
      item.node.setPosition(-content.width / 2, -height);
      height += item.node.height;
    }
    content.height = height;
  }

  /** The words come one after the other, the newest first. */
  private _revealTexts(): void {
    for (const [index, { item }] of [...this._rows].reverse().entries()) {
      item.showMsgTxt(false);
      item.scheduleOnce(() => item.showMsgTxt(true), index * STEP);
    }
  }

  private async _makeRow(line: ChatLine, isWanted: IsWanted, pause = 0): Promise<Row | null> {
    const node = await this.getMsgNode(line, pause);
    const item = node?.getComponent(ChatMsgBase);
    if (!item) {
      return null;
    }
    item.msgType = typeOf(line);
    if (!isWanted()) {
      giveBack({ line, item });
      return null;
    }
    item.setData(line);
    return { line, item };
  }

  /** Takes a node for a line from the pool of its kind, after some seconds. */
  async getMsgNode(line: ChatLine, pause = 0): Promise<Node | null> {
    if (pause > 0) {
      await new Promise<void>((resolve) => this.scheduleOnce(resolve, pause));
    }
    const pools = UIPoolMgr.instance;
    switch (typeOf(line)) {
      case ChatItemType.MY_SELF:
        return pools.createChatMsgSelfItem();
      case ChatItemType.OTHER:
        return pools.createChatMsgOtherItem();
      default:
        return pools.createChatMsgSysItem();
    }
  }
}

function giveBack({ item }: Row): void {
  const pools = UIPoolMgr.instance;
  item.unscheduleAll();
  item.showMsgTxt(true);
  switch (item.msgType) {
    case ChatItemType.MY_SELF:
      pools.delChatMsgSelfItem(item.node);
      break;
    case ChatItemType.OTHER:
      pools.delChatMsgOtherItem(item.node);
      break;
    default:
      pools.delChatMsgSysItem(item.node);
  }
}

function heightOf(rows: readonly Row[]): number {
  return rows.reduce((height, { item }) => height + item.node.height, 0);
}

function typeOf(line: ChatLine): ChatItemType {
  return Account.get().role.chatMgr.getItemType(line);
}
