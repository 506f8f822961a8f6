/*
 * Shows a general's two kinds of soldiers as toggles, with a description and rates for the chosen
 * one, and sends choices and transfers to the server. `init` sets all ids and redraws; it runs
 * again after a successful transfer and after a reset has been closed, so the fields always match
 * the last known record. Skin, reset and intensify are panels built from prefabs on first use,
 * which take the place of this tab, of the whole overview or of parts of it. Each panel gets the
 * node or view it has to bring back.
 */
import { Account } from '@/cache/account/Account';
import { VexaPath } from '@/config/VexaPath';
import { ask } from '@/core/common/ask';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { SOLDIER_LEVEL } from '@/core/enum/TypeEnum';
import {
  Button,
  instantiate,
  Label,
  Node,
  type PrefabElement,
  prefabRef,
  ref,
  Sprite,
  type Toggle,
  ToggleGroup,
} from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { SoldierRow } from '@/static_data/SoldierJson';
import { StaticData } from '@/static_data/StaticData';
import { toInt } from '@/static_data/toInt';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { MessageBox } from '@/utils/MessageBox';
import { warn } from '@/utils/warn';
import { showRates } from '../arm/rates';
import { tellTransferRefusal } from '../arm/tellTransferRefusal';
import { ArmIntensifyLogic } from './ArmIntensifyLogic';
import { ArmResetLogic } from './ArmResetLogic';
import { ArmSkinLogic } from './ArmSkinLogic';

/**
 * Steps of a soldier's level; at LVL_MAX no transfer is possible and intensifying begins.
 */
const { LVL_2, LVL_3, LVL_MAX } = SOLDIER_LEVEL;
/** Questions about the costs of the later steps: the title, and the lines below it. */
const QUESTIONS: Partial<Record<number, readonly [title: number, ...lines: number[]]>> = {
  [LVL_2]: [1, 2, 3, 4, 5],
  [LVL_3]: [8, 9, 10, 11, 12],
};
/**
 * Numbers in QUESTIONS are the ends of these keys: 8 stands for `dialog.general.text8`.
 */
const textOf = (number: number): string => getText(`dialog.general.text${number}`);

/** The two kinds of soldiers of the general whom the older overview shows, and the ways to better ones. */
export class ArmCurrentLogic extends UIView {
  /**
   * The three prefabs are instantiated when their button is first tapped.
   */
  _preArmReset = prefabRef();
  _preArmIntensify = prefabRef();
  _preArmSkin = prefabRef();

  private _soldiers = ref(ToggleGroup, 'general_arm/arm_selected');
  private _desc = ref(Label, 'general_arm_info/soldier_desc');
  private _rates = ref(Node, 'general_arm_info/info');
  private _btnIntensify = ref(Button, 'general_arm_info/intensify');

  private _generalId = 0;
  /**
   * The kind that fights now: it decides which toggle is ticked and what `onTransfer` works on.
   */
  private _currentSoldierId = 0;
  private _soldierId1 = 0;
  private _soldierId2 = 0;
  /**
   * Null until first shown; afterwards the same node is switched on and off.
   */
  private _armResetNode: Node | null = null;
  private _intensifyNode: Node | null = null;
  private _armSkinNode: Node | null = null;

  override init(generalId: number, current: number, first: number, second: number): void {
    this._generalId = generalId;
    this._currentSoldierId = current;
    this._soldierId1 = first;
    this._soldierId2 = second;
    // The first kind alone decides whether the button can be used.
    this._btnIntensify.interactable = toInt(rowOf(first)?.level) >= LVL_MAX;
    // Has to come last, since the toggles are drawn from the ids set above.
    this._showToggles();
  }

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.GENERAL_BATTLE_SOLDIER_UPDATE, () => inform('soldier.change'));
    // ArmResetLogic hears the same event and brings the overview back, while this view refreshes
    // its ids.
    this.on(EventEnum.GENERAL_RESET_SOLDIER_CLOSE, this._readAgain);
    this.hear(Protocol.S_2_C_TRANSFER_SOLDIER_RES, this._onTransfer);
  }

  /** Removes the panel, which is a child of the overview's parent. */
  override onDestroy(): void {
    super.onDestroy();
    this._armResetNode?.destroy();
  }

  /** The reset changes the roster's record. */
  private _readAgain(): void {
    const general = Account.get().role.general.getGeneralById(this._generalId);
    // If the general has left the roster meanwhile, the tab keeps what it shows.
    if (general) {
      const { id, battle_soldier_id, soldier_id_1, soldier_id_2 } = general;
      this.init(id, battle_soldier_id, soldier_id_1, soldier_id_2);
    }
  }

  // Soldiers in use

  private _showToggles(): void {
    for (const [index, toggle] of this._soldiers.toggles.entries()) {
      const soldier = rowOf(this._idAt(index));
      const icon = toggle.node.find('soldier_icon')?.getComponent(Sprite);
      const name = toggle.node.find('soldier_name')?.getComponent(Label);
      // A toggle without a soldier or without its nodes is passed over and stays as it is.
      if (!soldier || !icon || !name) {
        continue;
      }
      const path = VexaPath.IMAGES_SOLDIER_ICON + soldier.file.toLowerCase();
      // Name, tick and icon wait for the picture, so they appear together. The comparison below
      // uses the current soldier at the time the picture arrives.
      showAsyncImage(icon, path, () => {
        name.text = soldier.name;
        if (soldier.ident === this._currentSoldierId) {
          // Ticking in this way is not a choice of the player's, so the description is filled in
          // directly.
          toggle.setSilently(true);
          this._describe(soldier);
        }
        icon.node.active = true;
      });
    }
  }

  /** The player has chosen one of the two. */
  onArmToggle(toggle: Toggle): void {
    const soldier = rowOf(this._idAt(this._soldiers.toggles.indexOf(toggle)));
    // Comes before the check, so the text is also right when the current kind is tapped or no row
    // is found.
    this._describe(soldier);
    if (!soldier || soldier.ident === this._currentSoldierId) {
      return;
    }
    // Set without waiting for the answer, so a second tap on the same toggle sends nothing.
    this._currentSoldierId = soldier.ident;
    const { C_2_S_GENARAL_SET_BATTLE_SOLDIER, S_2_C_UPDATE_GENARALINFO } = Protocol;
    const wish = { general_id: this._generalId, soldier_id: soldier.ident };
    ask(C_2_S_GENARAL_SET_BATTLE_SOLDIER, wish, S_2_C_UPDATE_GENARALINFO);
  }

  private _describe(soldier: SoldierRow | null): void {
    // Without a soldier the text is emptied, so that no earlier one remains.
    this._desc.text = soldier?.Content[0]?.content ?? '';
    showRates(this._rates, soldier, { number: 'value', grade: 'score' });
  }

  private _idAt(index: number): number {
    // Every index except 0 means the second kind.
    return index === 0 ? this._soldierId1 : this._soldierId2;
  }

  // Transfer

  onTransfer(): void {
    // A level with an entry in QUESTIONS is confirmed first; other levels below LVL_MAX go
    // straight to the server. At LVL_2 the title is text 1 and the message is texts 2 to 5, one to
    // a line.
    const soldier = rowOf(this._currentSoldierId);
    if (!soldier) {
      console.error(`There are no soldiers ${this._currentSoldierId}`);
      return;
    }
    const level = toInt(soldier.level);
    if (level >= LVL_MAX) {
      warn('dialog.general.error16');
      return;
    }
    // For levels without an entry the empty array leaves `title` undefined, which skips the
    // question.
    const [title, ...lines] = QUESTIONS[level] ?? [];
    if (title) {
      MessageBox.Show(lines.map(textOf).join('\n'), textOf(title), () => this._transfer());
    } else {
      this._transfer();
    }
  }

  /**
   * Only the general is named in the request; the answer brings the ids of both kinds.
   */
  private _transfer(): void {
    ask(
      Protocol.C_2_S_TRANSFER_SOLDIER,
      { general_id: this._generalId },
      Protocol.S_2_C_TRANSFER_SOLDIER_RES,
    );
  }

  private _onTransfer(answer: Answers['S_2_C_TRANSFER_SOLDIER_RES']): void {
    const { ret, failed_type, general_id, soldier_id_1: first, soldier_id_2: second } = answer;
    if (ret !== ServerRetEnum.SUCCESS) {
      // Refusals are told whichever general is shown; a success redraws only if it concerns this
      // one.
      tellTransferRefusal(failed_type);
    } else if (general_id === this._generalId) {
      // `first` is passed twice: after a transfer the first kind counts as the one in use.
      this.init(general_id, first, first, second);
    }
  }

  // Replacements of the tab

  onSkin(): void {
    this._armSkinNode ??= addTo(this._overview, this._preArmSkin);
    // Only this tab is hidden. The skin panel hangs on the overview, which stays active, and it
    // gets this view instead of the overview.
    this.node.active = false;
    this._armSkinNode.active = true;
    this._armSkinNode.getComponent(ArmSkinLogic)?.init(this._generalId, this);
  }

  onReset(): void {
    // Put beside the overview, not into it: the overview is switched off next and would hide its
    // own children.
    this._armResetNode ??= addTo(this._overview.parent ?? this._overview, this._preArmReset);
    this._overview.active = false;
    this._armResetNode.active = true;
    this._armResetNode.getComponent(ArmResetLogic)?.init(this._generalId, this._overview);
  }

  onIntensify(): void {
    this._intensifyNode ??= addTo(this._overview, this._preArmIntensify);
    // The panel is a child of the overview, so only these two parts make room. `onBack` in
    // ArmIntensifyLogic switches on the same two names; keep both lists equal.
    for (const name of ['current_arm', 'general_info']) {
      this._overview.find(name)!.active = false;
    }
    this._intensifyNode.active = true;
    this._intensifyNode.getComponent(ArmIntensifyLogic)?.init(this._generalId, this._overview);
  }

  private get _overview(): Node {
    // Without a parent the tab counts as its own overview.
    return this.node.parent ?? this.node;
  }
}

/**
 * Gives null for an id without a row, which the callers check.
 */
const rowOf = (id: number): SoldierRow | null => StaticData.instance.soldier.getSoldierById(id);

function addTo(parent: Node, prefab: PrefabElement): Node {
  const node = instantiate(prefab);
  parent.addChild(node);
  return node;
}
