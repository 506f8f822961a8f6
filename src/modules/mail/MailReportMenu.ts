/*
 * Turns the links of the open letter into a menu and carries out the entry that is tapped. Each
 * link is parsed into a type and arguments; the type picks an entry from one table, which supplies
 * both the label and the action. Replays go to the battle object of the role, while players and
 * attacks send requests, some of whose answers come back to handlers here. The links are copied
 * when the menu opens, and a tap finds its link by the index stored as the item's name.
 */
import { Account } from '@/cache/account/Account';
import { GameData } from '@/cache/account/GameData';
import { PeerList } from '@/cache/connection/PeerList';
import { ask } from '@/core/common/ask';
import { Listening } from '@/core/common/Listening';
import { CommonConfig } from '@/core/config/CommonConfig';
import { ShowNoticeEnum } from '@/core/enum/ShowNoticeEnum';
import { MAIL_SHOW_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { AudioMgr } from '@/core/manager/AudioMgr';
import { UIManager } from '@/core/manager/UIManager';
import { cloneNode, Label, Layout, Node, type Point, type PointerInput, ref } from '@/engine';
import { Connection } from '@/network/Connection';
import { idFromText } from '@/network/exactId';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { buyOrders } from '@/utils/CCUtil';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { MessageBox } from '@/utils/MessageBox';
import { StringUtil } from '@/utils/StringUtil';
import { warn } from '@/utils/warn';
import { writePrice } from '@/utils/writePrice';
import { MailLetter } from './MailLetter';
import { readLink } from './readLink';

/**
 * Counted from the opening; a further tap on the letter does not prolong it.
 */
const SECONDS = 3;
/**
 * The one error of an attack on a city that gets a message here.
 */
const NOT_IN_PEACE = 4;

/** An entry of the menu: what it says, and what it does with the link's arguments. */
interface Entry {
  /**
   * Receives the first argument of the link, which the fixed titles ignore.
   */
  title(name: string): string;
  run(first: string, second: string): void;
}

/**
 * Menu with the links of a letter: players, replays and attacks. A tap on the letter opens it at
 * the finger for some seconds.
 */
export class MailReportMenu extends Listening {
  private _letter = ref(MailLetter, 'letter');
  private _content = ref(Node, 'letter/content_layout/view/content/content');
  private _reportMenu = ref(Node, 'report_menu');
  private _lines = ref(Layout, 'report_menu');
  private _linkItem = ref(Node, 'link_item');

  /** The links that the menu lists; another letter may lie open by now. */
  private _links: readonly string[] = [];
  /** Whose card the player wants to see. */
  private _wanted = '';

  /**
   * A type that is missing here gets no line in the menu, so a new kind of link needs an entry.
   */
  private readonly _entries: Partial<Record<MAIL_SHOW_TYPE, Entry>> = {
    [MAIL_SHOW_TYPE.GENERAL_INFO]: { title: (name) => name, run: (name) => this._askFor(name) },
    [MAIL_SHOW_TYPE.BATTLE_REPORT]: { title: ofBattle, run: playReport },
    [MAIL_SHOW_TYPE.BATTLE_REPORT1]: { title: ofBattle, run: playReport },
    [MAIL_SHOW_TYPE.CORPS_REPORT]: {
      title: ofBattle,
      run: (id) => Account.get().role.battle.showBattleGroup(id),
    },
    [MAIL_SHOW_TYPE.ARENA_REPORT]: {
      title: ofBattle,
      run: (id) => Account.get().role.battle.showBattleChallenge(id),
    },
    [MAIL_SHOW_TYPE.ATTACK_REPORT]: { title: ofAttack, run: (name) => this._onAttack(name) },
    [MAIL_SHOW_TYPE.CITY_ATTACK_REPORT]: { title: ofAttack, run: attackCity },
  };

  override onLoad(): void {
    this.hear(Protocol.S_2_C_FOLLOWER_INFO, this._showRoleInfo);
    this.hear(Protocol.S_2_C_NEWWORLD_ATTACK_ENEMY, this._s2cNewWorldAttackEnemy);
    this._content.on('touch-start', this._showReportMenu, this);
  }

  /**
   * A field, not a method, because unschedule must get the very function that scheduleOnce got,
   * and it needs its this.
   */
  private readonly _hide = (): void => {
    this._reportMenu.active = false;
  };

  private _showReportMenu({ touches: [touch] }: PointerInput): void {
    const { links } = this._letter;
    // A letter without links has no menu, and an open menu is not built a second time.
    if (links.length === 0 || this._reportMenu.active) {
      this._letter.showRewardList(true);
      return;
    }
    this._links = links;
    this._reportMenu.destroyChildren();
    this._letter.showRewardList(false);
    for (const [index, link] of links.entries()) {
      this._addEntry(link, index);
    }
    this._reportMenu.active = true;
    // Needs the finished entries, as the position depends on the height of the menu.
    this._place(this.node.toLocal(touch.location));
    this.unschedule(this._hide);
    this.scheduleOnce(this._hide, SECONDS);
  }

  private _addEntry(link: string, index: number): void {
    const { type, args } = readLink(link);
    const entry = this._entries[type];
    if (!entry) {
      return;
    }
    const item = cloneNode(this._linkItem);
    // Index in _links, not the place in the menu. If the second of three links has an unknown
    // type, the items are named 0 and 2, and each still finds its own link.
    item.name = String(index);
    item.active = true;
    this._reportMenu.addChild(item);
    const label = item.getComponentInChildren(Label);
    if (label) {
      label.text = `[${entry.title(args[0])}]`;
    }
    item.on('touch-start', this._menuItemClick, this);
  }

  /** The menu hangs from the finger, and stays in the window. */
  private _place({ x, y }: Point): void {
    const { _reportMenu: menu, node } = this;
    // The entries have only just been added, so the height read below would be out of date without
    // this.
    this._lines.updateLayout();
    // The menu reaches down from y. In a window 600 high, whose middle is 0, a menu of 200 may not
    // start below -100, as it then ends at -300, the lower edge. A tap at -250 is therefore raised
    // to -100.
    const lowest = menu.height - node.height / 2;
    menu.setPosition(Math.min(x, (node.width - menu.width) / 2), Math.max(y, lowest));
  }

  private _menuItemClick({ currentTarget }: PointerInput): void {
    // The handler sits on the item, so currentTarget is the item that carries the index, even if
    // the finger hits its label.
    const { type, args } = readLink(this._links[Number(currentTarget.name)]);
    this._entries[type]?.run(...args);
  }

  // Players

  private _askFor(name: string): void {
    const player_name = StringUtil.subStringByLen(name, Protocol.MAX_ACCOUNT_NAME_LEN);
    // Keeps the shortened name, the same one that is sent, because the answer is compared with it.
    this._wanted = player_name;
    Connection.get().send(Protocol.C_2_S_FOLLOWER_INFO, { player_name });
  }

  private _showRoleInfo(card: Answers['S_2_C_FOLLOWER_INFO']): void {
    // The open letter asks for the same message to get a portrait, so answers arrive that must not
    // open a card.
    if (card.player_name === this._wanted) {
      this._wanted = '';
      UIManager.instance.open(ViewModule.PREVIEW_ROLE_VIEW, card);
    }
  }

  // Attacks

  private _onAttack(name: string): void {
    const { level, charInfo } = Account.get().role;
    // At the limit level with no soldiers the player is asked first; one level lower the attack
    // starts at once. A missing charInfo counts as no soldiers.
    if (level >= CommonConfig.SOLDIER_LIMIT_LEVEL && (charInfo?.soldier_num ?? 0) <= 0) {
      MessageBox.Show(getText('lk.attack.error4'), '', () => this._attack(name));
      return;
    }
    void AudioMgr.instance.playSfx('33-Attack1.mp3');
    requestAttack(name);
  }

  /** Attacks a lord; without a military order it offers to buy one first. */
  private _attack(name: string): void {
    const { role } = Account.get();
    if (role.militaryOrder > 0) {
      requestAttack(name);
      return;
    }
    const price = role.orderPrice;
    const buy = () => buyOrders(() => requestAttack(name));
    // The order of the checks decides the message: first whether an order may be bought at all,
    // then whether the gold suffices. Gold equal to the price is enough.
    if (!role.isCanBuyOrder()) {
      warn('playerinfo.buyorder.error4');
    } else if (role.gold < price) {
      // If the notice is switched on, the player confirms the price; otherwise the purchase starts
      // directly.
      warn('playerinfo.buyorder.error2');
    } else if (GameData.instance.getShowNoctice(ShowNoticeEnum.BUY_ORDER)) {
      MessageBox.Show(getText('sysset.notice.text19') + writePrice(price), '', buy);
    } else {
      buy();
    }
  }

  private _s2cNewWorldAttackEnemy(answer: Answers['S_2_C_NEWWORLD_ATTACK_ENEMY']): void {
    const { error, report_id, add_ress } = answer;
    if (error === NOT_IN_PEACE) {
      inform('battle.failed.text6');
    } else if (error <= 0) {
      // Zero and negative values count as success, and the report of the battle opens. Other
      // positive codes start nothing here.
      Account.get().role.battle.showBattle(report_id, add_ress);
    }
  }
}

/**
 * Constants, unlike the functions below: they exist only once the module has run, which is early
 * enough for the table, as that is built with each menu.
 */
const ofBattle = (): string => getText('dialog.mail.type.battle');
const ofAttack = (): string => getText('dialog.mail.text9');

/** The address comes out of a text: only servers that play together with this one are asked for a report. */
function playReport(id: string, address: string): void {
  // An empty address skips this check and goes on to showBattle as it is.
  if (address && !PeerList.get().getPeerByReportAddress(address)) {
    warn('mail.report.unknown');
    return;
  }
  Account.get().role.battle.showBattle(id, address);
}

function requestAttack(name: string): void {
  // Names in links may be longer than the protocol allows for an account.
  const attacked_name = StringUtil.subStringByLen(name, Protocol.MAX_ACCOUNT_NAME_LEN);
  // The attack can be answered by either of two messages, so both are named.
  ask(Protocol.C_2_S_REQUEST_BATLE_PVP, { attacked_name }, [
    Protocol.S_2_C_BATTLE_RES,
    Protocol.S_2_C_BATTLE_FAILED,
  ]);
}

/**
 * The link gives the server first and the account second. Both are text, and only the account is
 * converted to an id. The answer arrives in _s2cNewWorldAttackEnemy.
 */
function attackCity(server_id: string, acc_id: string): void {
  ask(
    Protocol.C_2_S_NEWWORLD_ATTACK_PLAYER,
    {
      acc_id: idFromText(acc_id),
      server_id,
    },
    Protocol.S_2_C_NEWWORLD_ATTACK_ENEMY,
  );
}
