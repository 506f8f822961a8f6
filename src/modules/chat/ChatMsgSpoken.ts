import { ChatData } from '@/cache/chat/ChatData';
import type { ChatLine } from '@/cache/chat/ChatLine';
import { nameMarkup } from '@/cache/chat/ChatMarkup';
import { channelPicture } from '@/cache/chat/ChatMgr';
import { COUNTRY_TYPE } from '@/core/enum/TypeEnum';
import { Label, Node, RichText, ref, Sprite } from '@/engine';
import { KitSprite } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { Formula } from '@/utils/Formula';
import { ChatItem } from './ChatItem';
import { ChatMsgBase } from './ChatMsgBase';
import { SPEECH } from './Speech';

const { HEADLINE, BUBBLE, GAP, TITLE_GAP } = SPEECH;
/** Height of one line of text, which also a bubble without words has: the head beside it needs the room. */
const TEXT_LINE = 30;
/** The room for the channel's sign and the name. */
const NAME_ROOM = 316;

const GROUNDS: Partial<Record<number, 'green' | 'red' | 'blue'>> = {
  [COUNTRY_TYPE.SHU]: 'green',
  [COUNTRY_TYPE.WU]: 'red',
  [COUNTRY_TYPE.WEI]: 'blue',
};

/** Chat line of a player: his head, his name and title, and a bubble that fits the text. */
export abstract class ChatMsgSpoken extends ChatMsgBase {
  private _ground = ref(KitSprite, 'headBg/face/ground');
  private _head = ref(Sprite, 'headBg/face/head');
  private _country = ref(Node, 'country_icon');
  private _countryName = ref(Label, 'country_icon/label');
  private _name = ref(RichText, 'msg_layout/role_name');
  private _title = ref(Label, 'msg_layout/title');
  private _time = ref(Label, 'msg_layout/time');
  private _bubble = ref(Node, 'msg_layout/msg_content');
  private _text = ref(RichText, 'msg_layout/msg_content/text');
  private _item = ref(ChatItem, 'msg_layout/msg_content/text');

  override setData(line: ChatLine): void {
    super.setData(line);
    const speaker = Object.assign(new ChatData(), line);
    this._showHead(speaker);
    this._title.text = speaker.officalNname;
    this._showName(speaker);
    this._time.text = hourOf(line.time);
    this._placeHeadline(this._name.node, this._title.node, this._time.node);
    this._say(line);
  }

  override showMsgTxt(isShown: boolean): void {
    this._text.node.active = isShown;
  }

  protected _nameOf({ playerName, serverName }: ChatData): string {
    return playerName + serverName.trimEnd();
  }

  /** The name with the sign of the channel, towards the head. */
  protected abstract _nameWith(sign: string, name: string): string;

  /** Puts the title and the time behind the name. */
  protected abstract _placeHeadline(name: Node, title: Node, time: Node): void;

  private _showHead({ img_type, img_id, country_id, countryName }: ChatData): void {
    this._ground.part = `ui/kit/rounds/${GROUNDS[country_id] ?? 'bronze'}`;
    this._country.active = countryName !== '';
    this._countryName.text = countryName;
    const portrait = Formula.generalIcon(img_type, img_id) ?? Formula.generalIcon(0, 0);
    if (portrait) {
      showAsyncImage(this._head, portrait);
    }
  }

  /** A name that is too long for its place is cut. */
  private _showName(speaker: ChatData): void {
    const sign = channelPicture(speaker.msg_type);
    const room = NAME_ROOM - (this._title.text ? this._title.node.width + TITLE_GAP : 0);
    let signs = [...this._nameOf(speaker)];
    this._name.text = this._nameWith(sign, nameMarkup(signs.join('')));
    while (this._name.node.width > room && signs.length > 1) {
      const share = room / this._name.node.width;
      signs = signs.slice(0, Math.ceil(signs.length * share) - 1);
      this._name.text = this._nameWith(sign, `${nameMarkup(signs.join(''))}…`);
    }
  }

  private _say({ playerName, content, show_content }: ChatLine): void {
    this._item.initData(playerName, content, this);
    this._text.text = show_content;
    const { width, height } = this._text.node;
    this._bubble.setSize(width + BUBBLE.across, Math.max(height, TEXT_LINE) + BUBBLE.down);
    this.node.height = HEADLINE + this._bubble.height + GAP;
  }
}

/** Hour and minute of a date. */
function hourOf(time: string): string {
  const [hour = '', minute = ''] = time.split(' ')[1]?.split(':') ?? [];
  return `${hour.padStart(2, '0')}:${minute.padStart(2, '0')}`;
}
