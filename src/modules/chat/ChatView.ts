import { Account } from '@/cache/account/Account';
import type { ChatLine } from '@/cache/chat/ChatLine';
import { type ChatMgr, channelPicture } from '@/cache/chat/ChatMgr';
import { CrossBattle } from '@/cache/crossbattle/CrossBattle';
import { View } from '@/core/common/View';
import { ChatItemType, ChatMsgType } from '@/core/enum/ChatEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { TeamExistsEnum } from '@/core/enum/TroopTeamEnum';
import { UIManager } from '@/core/manager/UIManager';
import {
  EditBox,
  ease,
  instantiate,
  Label,
  Node,
  prefabRef,
  RichText,
  ref,
  screen,
  stopTweens,
  Toggle,
  tween,
} from '@/engine';
import { Connection } from '@/network/Connection';
import { idFromText } from '@/network/exactId';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { warn } from '@/utils/warn';
import { ChatLineList } from './ChatLineList';
import { showByWorld } from './showByWorld';
import { NO_CORPS, silenceIn, speak } from './speak';

const { CHAT_ALL, CHAT_AREA, CHAT_CAMP, CHAT_FORCE, CHAT_PRIVATE } = ChatMsgType;

/** Seconds in which the drawer comes and goes. */
const SLIDE = 0.5;
/** Whole seconds between two lines that the player says. */
const PAUSE = 1;

/** The server knows some channels by other numbers, two of them only while a city is defended. */
const SENT_AS: Partial<Record<number, number>> = { 20: 10 };
const SENT_IN_DEFENSE: Partial<Record<number, number>> = {
  [CHAT_AREA]: CHAT_CAMP,
  [CHAT_PRIVATE]: CHAT_FORCE,
};

/** Why a team that has invited the player cannot take him. */
const TEAM_FAULTS: Partial<Record<number, string>> = {
  [TeamExistsEnum.TEAM_NOT_EXISTS]: 'lk.campass.text5',
  [TeamExistsEnum.NOT_REACH_PROGRESS]: 'lk.campass.text4',
  [TeamExistsEnum.MAX_BATTLE_COUNT]: 'lk.campass.text9',
};

/** A drawer in which the player reads the channels of the chat, one at a time, and speaks. */
export class ChatView extends View {
  _filterPrefab = prefabRef();

  private _lines = ref(ChatLineList, 'svg');
  private _silence = ref(Label, 'silence');
  private _toCorps = ref(Node, 'btn_corps');
  private _tabs = ref(Node, 'bg/bg/channel');
  private _channelSign = ref(RichText, 'cur_chat_channel/Background');
  private _inputBg = ref(Node, 'input_bg');
  private _inputBgPrivate = ref(Node, 'input_bg_private');
  private _text = ref(EditBox, 'input_bg/input_content');
  private _privateText = ref(EditBox, 'input_bg_private/input_content');
  private _receiver = ref(EditBox, 'input_bg_private/private_receive');
  private _emojiNode = ref(Node, 'emojiNode');
  private _filterNode = ref(Node, 'filterNode');

  /** The channel that is read, and the one in which the player speaks. */
  private _tabType = CHAT_ALL;
  private _chatType = CHAT_ALL;
  private _defaultMenu: Node | null = null;
  /** The second in which he has spoken last. */
  private _lastMsgTime = 0;
  private _isDefenseBattle = false;

  override init(isDefenseBattle = false): void {
    this._isDefenseBattle = isDefenseBattle;
    this._filterNode.addChild(instantiate(this._filterPrefab));
    showByWorld(this._tabs);
    const teamTab = this._tabs.find(`toggle_${ChatMsgType.CHAT_TEAM}`);
    if (teamTab) {
      teamTab.active = CrossBattle.instance.hasTeam();
    }
  }

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.ON_CHAT_MESSAGE, this._onChatMessage);
    this.on(EventEnum.CHAT_PRIVATE, this._onPrivate);
    this.hear(Protocol.S_2_C_MUTI_NPC_BATTLE_QUERY, this._onTeam);
    this._emojiNode.on('touch-end', () => this._show(this._emojiNode, false));
    this._filterNode.on('touch-end', () => this._show(this._filterNode, false));
  }

  override onEnable(): void {
    super.onEnable();
    this.ShowUiEff();
  }

  /** The entrance gives the drawer its place. */
  override centerView(): void {}

  // Coming and going

  ShowUiEff(): void {
    const { node } = this;
    node.active = true;
    node.opacity = 0;
    node.setPosition(this._restX - node.width, 0);
    this._defaultMenu = null;
    this._turnTo(CHAT_ALL);
    stopTweens(node);
    tween(node).to(SLIDE, { x: this._restX }, ease.sineOut).start();
    tween(node).to(0.3, { opacity: 200 }).to(0.2, { opacity: 255 }).start();
  }

  onExit(): void {
    const { node } = this;
    stopTweens(node);
    tween(node).to(0.2, { opacity: 200 }).to(0.3, { opacity: 0 }).start();
    tween(node)
      .to(SLIDE, { x: this._restX - node.width }, ease.sineIn)
      .call(() => this.disposeSelf())
      .start();
  }

  /** Position at the left edge of the window, beside a phone's notch. */
  private get _restX(): number {
    return screen.notch + (this.node.width - UIManager.instance.realWidth) / 2;
  }

  // Reading

  loadMsgByChannel(channel: ChatMsgType): void {
    const lines = this._chat.getMsgByChannel(channel);
    const invitation = channel === CHAT_PRIVATE ? 'chat.silence.private' : 'chat.silence';
    const fault = silenceIn(channel);
    this._silence.text = lines.length > 0 ? '' : getText(fault || invitation);
    this._toCorps.active = lines.length === 0 && fault === NO_CORPS;
    this._lines.load(lines);
  }

  /** Opens the list of corps for a player without one. */
  onCorps(): void {
    UIManager.instance.showMoudle(MOUDLE_TYPE.MOUDLE_CROP_WORLD);
    this.onExit();
  }

  private _turnTo(channel: ChatMsgType): void {
    const tab = this._tabs.find(`toggle_${channel}`)?.getComponent(Toggle);
    tab?.setSilently(true);
    tab?.runCheck();
  }

  tabMenuClick({ node }: Toggle, channel: string): void {
    if (node === this._defaultMenu) {
      return;
    }
    this._defaultMenu = node;
    this._tabType = Number(channel);
    this._chatType = this._tabType;
    this.loadMsgByChannel(this._tabType);
    this._showInput(this._tabType === CHAT_PRIVATE);
    this._channelSign.text = channelPicture(this._tabType);
  }

  private _onChatMessage(line: ChatLine | undefined): void {
    const isRead = this._tabType === CHAT_ALL || line?.msg_type === this._tabType;
    if (line && isRead && !this._chat.isHidden(line)) {
      this._silence.text = '';
      this._toCorps.active = false;
      this._lines.add(line, this._chat.getMsgByChannel(this._tabType));
      this._proposeReceiver();
    }
  }

  private get _chat(): ChatMgr {
    return Account.get().role.chatMgr;
  }

  // Speaking

  /** Turns to somebody in private, whatever channel is read. */
  msgTouch(name: string): void {
    this._showInput(true);
    this._receiver.text = name;
    this._chatType = CHAT_PRIVATE;
  }

  /** Adds something to what the player is writing. */
  write(text: string): void {
    this._writtenIn(this._chatType).text += text;
  }

  onSend(): void {
    const channel = this._channelToSend();
    const isPrivate = channel === CHAT_PRIVATE;
    const { text } = this._writtenIn(channel);
    const receiver = isPrivate ? this._receiver.text.trim() : '';
    // Keeps the typed text while the link is lost.
    if (!text || !Connection.get().connected) {
      return;
    }
    if (isPrivate && !receiver) {
      warn('chat.silence.private');
      return;
    }
    const fault = silenceIn(channel);
    if (fault) {
      warn(fault);
      return;
    }
    const now = Math.floor(Date.now() / 1000);
    if (now - this._lastMsgTime < PAUSE) {
      warn('chat.time.limit', PAUSE);
      return;
    }
    this._lastMsgTime = now;
    speak(channel, text, receiver);
    this._text.text = '';
    this._privateText.text = '';
    // The faces would lie over what has been said.
    this._show(this._emojiNode, false);
  }

  private _writtenIn(channel: number): EditBox {
    return channel === CHAT_PRIVATE ? this._privateText : this._text;
  }

  private _channelToSend(): number {
    const numbers = this._isDefenseBattle ? SENT_IN_DEFENSE : SENT_AS;
    return numbers[this._chatType] ?? this._chatType;
  }

  private _onPrivate({ playerName }: ChatLine): void {
    this.msgTouch(playerName);
    this._turnTo(CHAT_PRIVATE);
  }

  private _showInput(isPrivate: boolean): void {
    this._inputBg.active = !isPrivate;
    this._inputBgPrivate.active = isPrivate;
    this._proposeReceiver();
  }

  /** Addresses a private line to its last writer, unless the player has chosen somebody or is about to. */
  private _proposeReceiver(): void {
    const { isFocused, text } = this._receiver;
    if (this._inputBgPrivate.active && !isFocused && !text) {
      const lines = this._chat.getMsgByChannel(CHAT_PRIVATE);
      const last = lines.findLast((line) => this._chat.getItemType(line) === ChatItemType.OTHER);
      this._receiver.text = last?.playerName ?? '';
    }
  }

  // Layers

  onEmoji(): void {
    this._show(this._emojiNode, true);
  }

  onFilter(): void {
    for (const boxes of this._filterNode.children[0]?.children ?? []) {
      showByWorld(boxes);
    }
    this._show(this._filterNode, true);
  }

  private _show(layer: Node, isShown: boolean): void {
    layer.active = isShown;
  }

  // Teams

  /** The team whose invitation the player has tapped can take him, or cannot. */
  private async _onTeam(team: Answers['S_2_C_MUTI_NPC_BATTLE_QUERY']): Promise<void> {
    const fault = TEAM_FAULTS[team.team_exists];
    if (fault) {
      warn(fault);
      return;
    }
    const [, instance, server_id = '', creator, npc] = this._chat.chatStrs;
    const row = StaticData.instance.campaign.getById(Number(instance));
    if (!row) {
      warn('lk.campass.text6');
      return;
    }
    const map = await StaticData.instance.readInstanceMap(`instance/${row.map.file}`);
    const enemy = map?.getObjectById(Number(npc));
    if (!enemy) {
      warn('lk.campass.text6');
      return;
    }
    const most = enemy.Legion?.[0]?.maxPlayer ?? Number.POSITIVE_INFINITY;
    if (team.count >= most) {
      warn('lk.campass.text5');
      return;
    }
    Account.get().role.troopTeam.autoJoinCropsBattle({
      npc_id: Number(npc),
      create_id: idFromText(creator),
      instance_id: Number(instance),
      server_id,
    });
    this.disposeSelf();
  }
}
