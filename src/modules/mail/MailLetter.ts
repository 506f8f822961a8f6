import { PeerList } from '@/cache/connection/PeerList';
import { pop } from '@/core/common/pop';
import { UIItem } from '@/core/common/UIItem';
import { MAIL_TYPE } from '@/core/enum/TypeEnum';
import { SDKMgr } from '@/core/manager/SDKMgr';
import { addCopy, Label, Node, prefabRef, RichText, ref, ScrollView, Sprite } from '@/engine';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { MailRecord } from '@/network/protocol/ProtocolMail';
import { showAsyncImage } from '@/utils/asyncPictures';
import { Formula } from '@/utils/Formula';
import { getText } from '@/utils/getText';
import { isWaiting } from './MailItem';
import { MailRewardItem } from './MailRewardItem';
import { readContent } from './readContent';
import { isReplay, type MailLink, readLink } from './readLink';
import { readRewards } from './readRewards';
import { sealOf } from './sealOf';
import { writeDate } from './writeDate';

const PICTURES = 'ui/scenes/mail/sender/';
/** Upper edge of the text, and its height with and without rewards below it. */
const TEXT = { top: 140, beside: 224, alone: 330 } as const;

/** The letter that lies open on the desk: who has written it, what, and what came with it. */
export class MailLetter extends UIItem {
  _rewardItem = prefabRef();

  private _sender = ref(Node, 'sender');
  private _senderValue = ref(Label, 'sender/sender_value');
  private _date = ref(Label, 'sender/date');
  private _portrait = ref(Sprite, 'sender/portrait/icon');
  private _seal = ref(Label, 'sender/seal/label');
  private _titleBg = ref(Node, 'title_bg');
  private _titleValue = ref(Label, 'title_bg/mail_title_value');
  private _content = ref(RichText, 'content_layout/view/content/content');
  private _scroll = ref(ScrollView, 'content_layout');
  private _rewardBox = ref(Node, 'reward_box');
  private _rewardTag = ref(Node, 'reward_box/reward_tag');
  private _line = ref(Node, 'reward_box/line');
  private _rewardList = ref(ScrollView, 'reward_box/reward_list');
  private _getBox = ref(Node, 'reward_box/get_box');
  private _replyBox = ref(Node, 'reply_box');
  private _copyLink = ref(Node, 'copy_link');

  /** The targets of the links in the text. */
  links: readonly string[] = [];

  private _mailId = 0;
  /** Name of the player who has written it; empty for other mails. */
  private _writer = '';
  /** The pictures of the lords who have written, by their names; "" for those who have been asked about. */
  private readonly _portraits = new Map<string, string>();

  override onLoad(): void {
    super.onLoad();
    this.hear(Protocol.S_2_C_FOLLOWER_INFO, this._onWriter);
  }

  /** Shows a mail, or an empty paper without one. */
  show(mail: MailRecord | null): void {
    this._sender.active = mail !== null;
    this._titleBg.active = mail !== null;
    this._titleValue.text = mail?.title ?? '';
    if (mail) {
      this._showSender(mail);
    } else {
      this._writer = '';
      this._senderValue.text = '';
    }
    const { text, links } = mail ? readContent(mail) : { text: '', links: [] };
    this.links = links;
    this._content.text = text;
    // New mail shows the open one again, which the player may be reading.
    if (mail?.id !== this._mailId) {
      this._mailId = mail?.id ?? 0;
      this._scroll.scrollToTop();
    }
    this._copyLink.active = this._replay !== undefined;
    this._replyBox.active = this._writer !== '';
    this._showRewards(mail);
  }

  /** The battle that the letter reports. */
  private get _replay(): MailLink | undefined {
    return this.links.map(readLink).find(isReplay);
  }

  /** Copies the address of a web page that shows the report. */
  onCopyLink(): void {
    const address = this._replay && PeerList.get().reportShareAddress(this._replay.args[0]);
    if (address) {
      SDKMgr.instance.copyToClipBoard(address);
    }
  }

  // The sender

  private _showSender(mail: MailRecord): void {
    const { type, senderName } = mail;
    const isReport = type === MAIL_TYPE.MAIL_TYPE_BATTLE;
    const name = senderName || getText(isReport ? 'mail.sender.scout' : 'mail.sender.court');
    this._writer = type === MAIL_TYPE.MAIL_TYPE_PLAYER ? senderName : '';
    this._senderValue.text = name;
    this._date.text = writeDate(mail);
    this._seal.text = sealOf(name);
    const picture = `${PICTURES}${isReport ? 'scout' : 'court'}`;
    showAsyncImage(this._portrait, this._writer ? this._portraitOfWriter() : picture);
  }

  /** Portrait of the writer, once the server has sent it. */
  private _portraitOfWriter(): string {
    const { _writer: player_name } = this;
    if (!this._portraits.has(player_name)) {
      this._portraits.set(player_name, '');
      Connection.get().send(Protocol.C_2_S_FOLLOWER_INFO, { player_name });
    }
    return this._portraits.get(player_name) || `${PICTURES}lord`;
  }

  private _onWriter({ player_name, img_type, img_id }: Answers['S_2_C_FOLLOWER_INFO']): void {
    this._portraits.set(player_name, Formula.generalIcon(img_type, img_id) ?? '');
    if (player_name === this._writer) {
      showAsyncImage(this._portrait, this._portraitOfWriter());
    }
  }

  // The rewards

  private _showRewards(mail: MailRecord | null): void {
    const rewards = mail && isWaiting(mail) ? readRewards(mail.reward) : [];
    const { node: place } = this._scroll;
    place.height = rewards.length > 0 ? TEXT.beside : TEXT.alone;
    place.y = TEXT.top - place.height / 2;
    for (const part of [this._rewardTag, this._line, this._getBox, this._rewardList.node]) {
      part.active = rewards.length > 0;
    }
    const row = this._rewardList.content;
    row?.destroyChildren();
    for (const { type, params, info } of rewards) {
      const cell = addCopy(row, this._rewardItem, MailRewardItem);
      cell.initData(type, params);
      cell.initItem(info, info.num);
    }
  }

  /** The rewards have gone to the player. */
  celebrate(): void {
    pop(this._rewardBox);
  }

  /** The menu of links needs the room. */
  showRewardList(isShown: boolean): void {
    this._rewardList.node.active = isShown;
  }
}
