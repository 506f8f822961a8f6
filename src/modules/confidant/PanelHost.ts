import type { ShownPerson } from '@/cache/confidant/ConfidantPanel';
import { UIView } from '@/core/common/UIView';
import {
  type Component,
  type ComponentType,
  instantiate,
  Node,
  type Point,
  type PrefabElement,
  prefabRef,
  ref,
} from '@/engine';
import type { ConfidantData } from '@/static_data/ConfidantData';
import { ConfidantInfoPanel } from './info/ConfidantInfoPanel';
import { ConfidantAppearEventPanel, type Occasion } from './talk/ConfidantAppearEventPanel';
import { ConfidantTalkPanel } from './talk/ConfidantTalkPanel';

/** Drawing order of the panels. */
export enum PANEL_INDEX {
  INDEX_SEARCH,
  INDEX_INFO,
  INDEX_TALK,
  INDEX_MARRY,
}

/** Depth of the panels: behind the lists and buttons, or in front of them for an announcement. */
const DEPTH = { behind: -1, before: 1 } as const;
const TALK_PLACE = { x: 160, y: 60 };
/** Place of somebody else's dialogue below the shown lady's face. */
const BELOW_HER_FACE = { x: 160, y: -140 };

/**
 * Base of the screens that show a lady with her dialogues and announcements. Each panel is created
 * on first use.
 */
export abstract class PanelHost extends UIView {
  _infoPrefab = prefabRef();
  _talkPrefab = prefabRef();
  _eventPrefab = prefabRef();

  protected _rightView = ref(Node, 'bg/rightView');
  private _btnBreak = ref(Node, 'bg/bottomNode/btnBreak');
  private _breakBtnPanel = ref(Node, 'bg/bottomNode/breakBtnPanel');

  protected _infoPanel: ConfidantInfoPanel | null = null;
  private _talkPanel: ConfidantTalkPanel | null = null;
  private _appearEventPanel: ConfidantAppearEventPanel | null = null;
  /** Dialogue that waits for the end of an announcement. */
  private _unsaid: ConfidantData | null = null;

  /** Start of the shown lady's speech, from the place of the talk panel. */
  protected abstract readonly _mouth: Point;

  protected _addPanel<Panel extends Component>(
    prefab: PrefabElement,
    type: ComponentType<Panel>,
    index: PANEL_INDEX,
  ): Panel | null {
    const node = instantiate(prefab);
    this._rightView.addChild(node, index);
    return node.getComponent(type);
  }

  protected _showInfo(data: ConfidantData | null, type: ShownPerson['type']): void {
    const { INDEX_INFO } = PANEL_INDEX;
    this._infoPanel ??= this._addPanel(this._infoPrefab, ConfidantInfoPanel, INDEX_INFO);
    this._hideTalk();
    show(this._infoPanel, true);
    this._infoPanel?.showByType(data, type);
  }

  private get _isLadyShown(): boolean {
    return this._infoPanel?.node.active ?? false;
  }

  // Dialogues

  protected _showTalk(record: ConfidantData): void {
    if (this._appearEventPanel?.node.active) {
      this._unsaid = record;
      return;
    }
    const isHers = this._isLadyShown && this._infoPanel?.curConfidantData?.id === record.id;
    this._openTalk(isHers)?.showTalk(record, isHers ? this._mouth : null);
  }

  protected _openTalk(isHers = false): ConfidantTalkPanel | null {
    const { INDEX_TALK } = PANEL_INDEX;
    this._talkPanel ??= this._addPanel(this._talkPrefab, ConfidantTalkPanel, INDEX_TALK);
    if (this._talkPanel) {
      this._talkPanel.node.position = this._isLadyShown && !isHers ? BELOW_HER_FACE : TALK_PLACE;
      this._talkPanel.node.active = true;
    }
    return this._talkPanel;
  }

  protected _hideTalk(): void {
    show(this._talkPanel, false);
  }

  /** Shows an announcement above everything else. */
  protected _showEvent(key: Occasion): void {
    const { INDEX_MARRY } = PANEL_INDEX;
    this._appearEventPanel ??= this._addPanel(
      this._eventPrefab,
      ConfidantAppearEventPanel,
      INDEX_MARRY,
    );
    if (this._appearEventPanel) {
      this._rightView.zIndex = DEPTH.before;
      this._appearEventPanel.onClosed = () => this._endEvent();
      this._appearEventPanel.node.active = true;
      this._appearEventPanel.initData(key);
    }
  }

  private _endEvent(): void {
    this._rightView.zIndex = DEPTH.behind;
    const words = this._unsaid;
    this._unsaid = null;
    if (words) {
      this._showTalk(words);
    }
  }

  // Ending a bond

  protected _showBreakBtn(isShown: boolean): void {
    this._btnBreak.active = isShown;
    this._breakBtnPanel.active = false;
  }

  onTouchBottomBtn(): void {
    this._breakBtnPanel.active = !this._breakBtnPanel.active;
  }
}

export function show(panel: Component | null, isShown: boolean): void {
  if (panel) {
    panel.node.active = isShown;
  }
}
