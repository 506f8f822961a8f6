import type { ChildData } from '@/cache/child/ChildData';
import type { SchoolPanel } from '@/cache/child/SchoolPanel';
import { CHILD_PANEL_TYPE as Panel } from '@/core/enum/ChildEnum';
import { CONFIDANT_PANEL_KEY } from '@/core/enum/ConfidantEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Component, Node, ref } from '@/engine';
import { ConfidantAppearEventPanel } from '@/modules/confidant/talk/ConfidantAppearEventPanel';
import { ConfidantTalkPanel } from '@/modules/confidant/talk/ConfidantTalkPanel';
import type { ConfidantData } from '@/static_data/ConfidantData';
import { PanelShelf } from '../PanelShelf';
import { SchoolStage } from '../SchoolStage';

/** Screens of the panels on the board. */
const STAGES: Partial<Record<Panel, ViewModule>> = {
  [Panel.SECTION_INFO]: ViewModule.CHILD_SECTION_INFO_PANEL,
  [Panel.CHOOSE_TEACHER]: ViewModule.CHILD_CHOOSE_TEACHER_PANEL,
  [Panel.CHOOSE_HEAD]: ViewModule.CHILD_CHOOSE_HEAD_PANEL,
  [Panel.CHOOSE_SKILL]: ViewModule.CHILD_CHOOSE_SKILL_PANEL,
  [Panel.COMPARE_OLD]: ViewModule.CHILD_COMPARE_OLD_PANEL,
  [Panel.CHILD_INFO]: ViewModule.CHILD_INFO_PANEL,
  [Panel.AWAKE_PANEL]: ViewModule.CHILD_INFO_PANEL,
  [Panel.AWAKE_FINISH]: ViewModule.CHILD_AWAKE_FINISH_PANEL,
  [Panel.CHILD_CITY]: ViewModule.CHILD_CITY_LIST_PANEL,
  [Panel.RED_CHILD_SELECT_SKILL]: ViewModule.CHILD_CITY_SELECT_SKILL_PANEL,
};
/** Screens of the lessons. */
const LESSONS = {
  [Panel.REBUILD_ATTR]: ViewModule.CHILD_REBUILD_ATTR_VIEW,
  [Panel.REBUILD_SKILL]: ViewModule.CHILD_REBUILD_SKILL_VIEW,
} as const;
/** Screens that are closed when a panel opens. */
const ENDED: Partial<Record<Panel, ViewModule>> = {
  [Panel.SECTION_INFO]: ViewModule.CHILD_REBUILD_ATTR_VIEW,
  [Panel.CHOOSE_SKILL]: ViewModule.CHILD_REBUILD_SKILL_VIEW,
  [Panel.AWAKE_FINISH]: ViewModule.CHILD_AWAKE_PANEL,
};
const DEPTH = { board: -1, talk: 1, born: 2 } as const;
/** Place of a dialogue beside the board. */
const TALK_PLACE = { x: 90, y: 60 };
/** Place of a dialogue in the awakening, where the child stands in the middle. */
const TALK_ON_LAKE = { x: -105, y: 0 };

export type StagePanel = Extract<SchoolPanel, { data: ChildData }>;

/** Board beside the courtyard, which shows one panel of the selected child at a time. */
export class SchoolBoard extends Component {
  private _place = ref(Node, 'frameBg');
  private _court = ref(Node, 'frameBg/court');
  private _btnDesc = ref(Node, 'btnChildDesc');
  private _facts = ref(Node, 'infoNode/facts');
  private _panels = ref(PanelShelf, 'rightView');

  /** Last requested panel. */
  private _type = Panel.NONE;

  get type(): Panel {
    return this._type;
  }

  /** Whether the child is at a lesson, or has just returned from one. */
  get isAtLesson(): boolean {
    return this._type in LESSONS;
  }

  showStage(panel: StagePanel): void {
    const { type, data: child, panelType = type } = panel;
    const ended = ENDED[type];
    const stage = STAGES[type];
    this.clear();
    this._type = type;
    if (ended) {
      UIManager.instance.hide(ended);
    }
    if (type === Panel.REBUILD_ATTR || type === Panel.REBUILD_SKILL) {
      UIManager.instance.open(LESSONS[type], child);
    } else if (stage) {
      this._panels.show(stage, (node) => this._fill(node, child, panelType));
    }
  }

  private _fill(node: Node, ...[child, kind]: Parameters<SchoolStage['updateInfo']>): void {
    const stage = node.getComponentInChildren(SchoolStage);
    this._facts.active = !stage?.needsBoard;
    this._lookAt(stage?.scene);
    stage?.updateInfo(child, kind);
  }

  /** Replaces the courtyard with the background of a panel. */
  private _lookAt(scene?: Node): void {
    if (scene && scene.parent !== this._place) {
      this._place.addChild(scene);
    }
    for (const node of this._place.children) {
      node.active = node === (scene ?? this._court);
    }
    this._btnDesc.active = !scene;
  }

  /** Removes everything except the child's details. */
  clear(): void {
    this._type = Panel.NONE;
    this._panels.hide(Object.values(STAGES));
    this._facts.active = true;
    this._lookAt();
  }

  /** Shows a dialogue; during an awakening it lies above that screen. */
  showTalk(record: ConfidantData): void {
    const { instance: ui } = UIManager;
    if (ui.getView(ViewModule.CHILD_AWAKE_PANEL)) {
      ui.hide(ViewModule.CONFIDANT_TALK_VIEW);
      ui.open(ViewModule.CONFIDANT_TALK_VIEW, record, TALK_ON_LAKE);
      return;
    }
    const use = (node: Node) => {
      node.position = TALK_PLACE;
      node.getComponent(ConfidantTalkPanel)?.showTalk(record);
    };
    this._panels.show(ViewModule.CONFIDANT_TALK_VIEW, use, DEPTH.talk);
  }

  endTalk(): void {
    this._panels.hide([ViewModule.CONFIDANT_TALK_VIEW]);
  }

  showBirth(newborn: ChildData): void {
    const { BORN_PANEL } = CONFIDANT_PANEL_KEY;
    const use = (node: Node) => {
      const panel = node.getComponent(ConfidantAppearEventPanel);
      if (panel) {
        // The panel covers the whole window including the head bar.
        this.node.zIndex = DEPTH.born;
        panel.onClosed = () => {
          this.node.zIndex = DEPTH.board;
        };
        panel.initData(BORN_PANEL, newborn);
      }
    };
    this._panels.show(ViewModule.CONFIDANT_APPEAR_EVENT_PANEL, use, DEPTH.born);
  }
}
