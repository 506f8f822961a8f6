import { Account } from '@/cache/account/Account';
import { ChatItemType } from '@/core/enum/ChatEnum';
import type { Answer } from '@/network/Connection';
import type { DataBuffer } from '@/network/DataBuffer';
import { Protocol_S2C_ChatMsg } from '@/network/protocol/ProtocolChat';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { StringUtil } from '@/utils/StringUtil';
import { LANTERN_LINK, TEAM_LINK } from './ChatInvitation';
import { linkMarkup, spokenMarkup, toldMarkup } from './ChatMarkup';
import { isReport, reportMarkup } from './ChatReport';

/** The addressee of a private line is not there, and the line holds nothing. */
const NOT_ONLINE = 2;
/** The type and the length before the text. */
const HEAD_BYTES = 4;
const REPORT_COLORS = { name: '#20EF4C', text: '#FFFFFF' };

/** Colour in which the server writes the name of the player in question. */
const PLAYER = /<font color='#20EF4C'>(\S+?)<\/font>/;
const SHOWN_PLAYER = /<color=#20EF4C>[^<]*<\/color>/;
const ITEM = /<a href=[^<>]*>([^\s<>]+)<\/a>/g;

/** The offices of the nation that are titles in the chat. */
const HIGH_OFFICES = 3;

/** A line of the chat as the server sends it: who speaks, and the markup that shows what he says. */
export class ChatData extends Protocol_S2C_ChatMsg {
  /** Kind of the line's content, a `ChatShowType`. */
  elementId = 0;
  content = '';
  showContent = '';
  isReport = false;

  /** Reads a message with the first thing that it holds; false when it ends before. */
  initMsgData({ pp, ...header }: Answer<Protocol_S2C_ChatMsg>): boolean {
    Object.assign(this, header);
    if (this.feedbackInfo === NOT_ONLINE) {
      this.content = getText('chat.notonline');
    } else if (!this._readElement(pp)) {
      return false;
    }
    this._analysisContent();
    return true;
  }

  // The headline

  /** Whose line it is, but for private ones, of which only the model knows. */
  get msgType(): ChatItemType {
    const { SYSTEM, MY_SELF, OTHER } = ChatItemType;
    if (this.elementId <= 0 || this.playerNameLen <= 0) {
      return SYSTEM;
    }
    const { role, serverId } = Account.get();
    const isHere = this.server_id === '' || this.server_id === serverId;
    return isHere && this.playerName === role.accName ? MY_SELF : OTHER;
  }

  /** The speaker's title. */
  get officalNname(): string {
    const { title_type, officer } = this;
    if (title_type === 1 && officer >= 1 && officer <= HIGH_OFFICES) {
      return StaticData.instance.nationPosJson.getOfficeAttrById(officer, 'name') ?? '';
    }
    if (title_type === 2 && officer > 0) {
      return getText(`arean.title.text0${officer}`);
    }
    return title_type === 3 ? getText('wordboss.title.text01') : '';
  }

  /** Lines show their channel as a picture. */
  get msgTypeStr(): string {
    return '';
  }

  get serverName(): string {
    return this.server_name && ` [${this.server_name}] `;
  }

  get countryName(): string {
    const { types } = StaticData.instance;
    return (this.country_id > 0 && types.getCountryTypeById(this.country_id)?.name) || '';
  }

  get mainMsg(): string {
    return (
      this.msgTypeStr + this.serverName + this.countryName + this.playerName + this.showContent
    );
  }

  // Text

  private _readElement(pp: DataBuffer): boolean {
    if (pp.readAvailable < HEAD_BYTES) {
      return false;
    }
    this.elementId = pp.readShort();
    const length = pp.readShort();
    const isWhole = length >= 0 && length <= pp.readAvailable;
    this.content = isWhole ? StringUtil.bytesToString(pp.readBinary(length)) : '';
    return isWhole;
  }

  private _analysisContent(): void {
    this.isReport = isReport(this.elementId);
    if (this.isReport) {
      const sharer = this.playerName.replaceAll(',', '，');
      const fields = `${sharer},${this.content}`;
      this.showContent = reportMarkup(fields, this.elementId, REPORT_COLORS);
    } else if (this.playerNameLen === 0 && this.elementId !== 0) {
      this._analysisTold();
    } else {
      this._analysisSpoken();
    }
  }

  /** The server tells something: he whom it is about, and the thing, can be tapped. */
  private _analysisTold(): void {
    this.playerName ||= PLAYER.exec(this.content)?.[1] ?? '';
    const item = [...this.content.matchAll(ITEM)].at(-1)?.[1];
    let markup = toldMarkup(fromOlderMarkup(this.content)).replace(
      SHOWN_PLAYER,
      (name) => `<on click="_playerClick">${name}</on>`,
    );
    if (item) {
      const name = toldMarkup(fromOlderMarkup(item));
      markup = markup.replace(`>${name}<`, () => `>${itemMarkup(name)}<`);
    }
    this.showContent = markup;
  }

  /** Reads a line of a player, which may end with the link of an invitation. */
  private _analysisSpoken(): void {
    const text = fromOlderMarkup(this.content);
    for (const [marker, label] of INVITATIONS) {
      const end = text.indexOf(marker);
      if (end >= 0) {
        this.showContent = spokenMarkup(masked(text.slice(0, end))) + linkMarkup(getText(label));
        return;
      }
    }
    this.showContent = spokenMarkup(masked(text));
  }
}

const INVITATIONS = [
  [TEAM_LINK, 'link.label.joinTeam'],
  [LANTERN_LINK, 'latern.info18'],
] as const;

function fromOlderMarkup(text: string): string {
  return text.replaceAll('<font ', '<').replaceAll('</font>', '</color>').replaceAll("'", '');
}

/** Players' own clients mask what they send, but not everybody plays with one. */
function masked(text: string): string {
  return StaticData.instance.checkSensitiveWord(text).str;
}

function itemMarkup(name: string): string {
  return `<on click="_chatItemClick"><underline>${name}</underline></on>`;
}
