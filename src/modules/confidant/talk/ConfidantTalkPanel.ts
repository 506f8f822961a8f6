import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { UIView } from '@/core/common/UIView';
import { CONFIDANT_PANEL_KEY, CONFIDANT_TALK_EVENT } from '@/core/enum/ConfidantEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import {
  boxContains,
  Label,
  Node,
  type Point,
  RichText,
  ref,
  Sprite,
  stopTweens,
  tween,
} from '@/engine';
import type { ConfidantData } from '@/static_data/ConfidantData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { headOf } from '../ladyPictures';

const Happening = CONFIDANT_TALK_EVENT;

/** Data of a talk that the panel shows. */
export type Talk = Pick<ConfidantData, 'talkDesc' | 'filePath'> & Partial<ConfidantData>;

const MIN_HEIGHT = 147;
/** Height above and below the text together. */
const ROOM = 80;
/** The upper edge, which stays where it is however long the words are. */
const TOP = 140;
/** Distance from the upper edge to the text. */
const HEAD = { named: 54, nameless: 34 } as const;
/** Seconds until a text without consequences fades out. */
const READ_TIME = 5;
const FADING = 0.5;
/** Events that need no decision of the player. */
const PASSING: readonly CONFIDANT_TALK_EVENT[] = [Happening.NONE, Happening.CHILD_CHOOSE_TEACHER];
const OF_THE_FIGHT: readonly CONFIDANT_TALK_EVENT[] = [
  Happening.MARRY_SUCCESS,
  Happening.BATTLE_FAIL,
];

/** Speech at home with head and name of the speaker, or a hint. A tap continues. */
export class ConfidantTalkPanel extends UIView {
  private _talkNode = ref(Node, 'talkNode');
  private _bubble = ref(Node, 'talkNode/bubble');
  private _iconBg = ref(Node, 'talkNode/iconBg');
  private _icon = ref(Sprite, 'talkNode/iconBg/icon');
  private _name = ref(Label, 'talkNode/name');
  private _desc = ref(Label, 'talkNode/desc');
  private _btnFight = ref(Node, 'talkNode/btnFight');
  private _hintNode = ref(Node, 'hintNode');
  private _hintBubble = ref(Node, 'hintNode/bubble');
  private _hintText = ref(RichText, 'hintNode/hintText');

  private _talkData: Talk | null = null;
  private _talkEvent = Happening.NONE;
  /** Upper left corner of the bubble; null if the speaker need not be visible. */
  private _corner: Point | null = null;
  private _place: Point = { x: 0, y: 0 };

  /** @param place Of its middle, seen from that of the screen. */
  override init(record: Talk | null = null, place = this._place): void {
    this._talkData = record;
    this._place = place;
  }

  override centerView(): void {
    this.node.position = this._place;
  }

  override onLoad(): void {
    super.onLoad();
    this.node.on('click', this._onClickNode, this);
    this.node.touchArea = (point) =>
      boxContains((this._talkNode.active ? this._bubble : this._hintBubble).box, point);
    this._btnFight.on('click', this._showFight, this);
    this._desc.node.on('resized', this._fit, this);
    if (this._talkData) {
      this.showTalk(this._talkData);
    }
  }

  /** @param corner Of the bubble of somebody who is to be seen: she needs neither head nor name. */
  showTalk(record: Talk, corner: Point | null = null): void {
    record.talkEvent ??= Happening.NONE;
    this._talkData = record;
    this._talkEvent = record.talkEvent;
    this._corner = corner;
    this._talkNode.active = true;
    this._hintNode.active = false;
    this._btnFight.active = OF_THE_FIGHT.includes(this._talkEvent) && this._reportId !== '';
    this._name.text = record.name ?? '';
    this._name.node.color = record.nameColor ?? this._name.node.color;
    this._desc.text = record.talkDesc;
    showAsyncImage(this._icon, headOf(record));
    this._fit();
    this._stop();
    if (PASSING.includes(this._talkEvent)) {
      tween(this.node)
        .delay(READ_TIME)
        .to(FADING, { opacity: 0 })
        .call(() => this._onClickNode())
        .start();
    }
  }

  showHint(text: string, event: CONFIDANT_TALK_EVENT): void {
    this._talkNode.active = false;
    this._hintNode.active = true;
    this._hintText.text = text;
    this._talkEvent = event;
    this._stop();
  }

  override onDisable(): void {
    this._stop();
  }

  private _stop(): void {
    stopTweens(this.node);
    this.node.opacity = 255;
  }

  // Layout

  /** Sets the height; the panel grows downwards, so that it covers nothing above. */
  private _fit(): void {
    const { node, _corner: corner, _bubble: bubble, _desc: desc } = this;
    const { width, height } = desc.node;
    node.height = Math.max(MIN_HEIGHT, height + ROOM);
    node.setAnchor(0.5, 1 - TOP / node.height);
    this._iconBg.active = corner === null;
    this._name.node.active = corner === null;
    desc.maxWidth = corner ? 276 : 200;
    desc.align = corner ? 'center' : 'left';
    if (corner) {
      bubble.setSize(width + 46, height + 46);
      bubble.position = corner;
      desc.node.setPosition(corner.x + 23, corner.y - 16);
    } else {
      bubble.setSize(340, node.height);
      bubble.setPosition(-204, TOP);
      desc.node.setPosition(-90, TOP - (this._name.text ? HEAD.named : HEAD.nameless));
    }
  }

  // Consequences

  private _onClickNode(): void {
    const event = this._talkEvent;
    this._talkEvent = Happening.NONE;
    this._end();
    const child = Account.get().role.child.curChildInfo;
    switch (event) {
      case Happening.MARRY_SUCCESS:
      case Happening.SHOW_MARRY_ANI:
        showPanel(CONFIDANT_PANEL_KEY.MARRY_PANEL);
        break;
      case Happening.CHILD_BORN:
        showPanel(CONFIDANT_PANEL_KEY.BORN_PANEL);
        break;
      case Happening.CHILD_SET_NAME:
        if (child) {
          UIManager.instance.open(ViewModule.CHILD_CHANGE_NAME_VIEW, child, true);
        }
        break;
      case Happening.CHILD_CHOOSE_TEACHER:
        if (child) {
          UIManager.instance.open(ViewModule.CHILD_TEACHER_VIEW, child);
        }
        break;
      case Happening.CHILD_AWAKE_SPE:
      case Happening.CHILD_AWAKE_SPE_FINISH:
        EventCenter.instance.emit(EventEnum.CHILD_AWAKE_SPE_FINISH);
        break;
      case Happening.CHILD_SKILL_TALK_CONTINUE:
        EventCenter.instance.emit(EventEnum.CHILD_SKILL_TALK_CONTINUE);
    }
  }

  /** A screen of its own closes; where it is a part of another, it waits for the next words. */
  private _end(): void {
    if (this.viewModule) {
      this.disposeSelf();
    } else {
      this.node.active = false;
    }
  }

  private get _reportId(): string {
    return Account.get().role.confidant.marryReportId;
  }

  /** Shows the fight against the bride's guard. */
  private _showFight(): void {
    Account.get().role.battle.showBattle(this._reportId);
  }
}

function showPanel(key: CONFIDANT_PANEL_KEY.MARRY_PANEL | CONFIDANT_PANEL_KEY.BORN_PANEL): void {
  EventCenter.instance.emit(EventEnum.CONFIDANT_SHOW_PANEL, { key });
}
