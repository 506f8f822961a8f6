/*
 * Shows the soldiers of the general chosen in the list: his two kinds as toggles, the fighting
 * one's rates and figure, and the buttons that improve them. Choosing a head, returning to the tab
 * and closing the reset lead to a full redraw, while growth refreshes only the transfer button. An
 * elite force takes the place of his own soldiers and locks the toggles. A transfer goes through
 * an optional question with checks, the request and its answer, which starts the parade; news of
 * the battle soldier then redraws the toggles.
 */
import { Account } from '@/cache/account/Account';
import { VexaPath } from '@/config/VexaPath';
import { ask } from '@/core/common/ask';
import { UIItem } from '@/core/common/UIItem';
import { CommonConfig } from '@/core/config/CommonConfig';
import { EventEnum } from '@/core/enum/EventEnum';
import { HEAD_MODULE_TYPE } from '@/core/enum/ItemEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { SOLDIER_LEVEL } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { AudioMgr } from '@/core/manager/AudioMgr';
import { UIManager } from '@/core/manager/UIManager';
import { Button, Label, Node, ref, Sprite, type Toggle, ToggleGroup } from '@/engine';
import { CommandedForce } from '@/modules/command/CommandedForce';
import { offerForces } from '@/modules/command/offerForces';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { needsOfTransfer, type TransferNeeds } from '@/rules/soldiers';
import type { CommandSoldierData } from '@/static_data/CommandSoldierData';
import type { GeneralData, GeneralHolder } from '@/static_data/GeneralData';
import type { SoldierRow } from '@/static_data/SoldierJson';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { inform, informOf } from '@/utils/inform';
import { levelText } from '@/utils/levelText';
import { MessageBox } from '@/utils/MessageBox';
import { warn } from '@/utils/warn';
import { canTransferSoldiers } from '../com/canTransferSoldiers';
import { GeneralHeadItem } from '../com/GeneralHeadItem';
import { showRates } from './rates';
import { SoldierFigure } from './SoldierFigure';
import { SoldierParade } from './SoldierParade';
import { tellTransferRefusal } from './tellTransferRefusal';

const { LVL_0, LVL_2, LVL_3, LVL_MAX } = SOLDIER_LEVEL;
const COLUMNS = { number: 'value', grade: 'score' } as const;

/** Questions about the costs of the later steps: the title, and the lines below it. */
const QUESTIONS: Partial<Record<number, readonly [title: string, ...lines: string[]]>> = {
  [LVL_2]: ['1396', 'dialog.general.text3', 'dialog.general.text4', 'dialog.general.text5'],
  [LVL_3]: ['1403', 'dialog.general.text10', 'dialog.general.text11', 'dialog.general.text12'],
};

/** The two kinds of soldiers whom the chosen general can lead, one of which fights, and the ways to better ones. */
export class GeneralSoldierInfoUI extends UIItem {
  private _soldiers = ref(ToggleGroup, 'selecteNode');
  private _nameLb = ref(Label, 'nameLb');
  private _descLb = ref(Label, 'descLb');
  private _infoNode = ref(Node, 'infoNode');
  private _escort = ref(SoldierFigure, 'escort');
  private _parade = ref(SoldierParade, 'parade');
  private _command = ref(CommandedForce, 'commandNode');
  private _lowerNode = ref(Node, 'lowerNode');
  private _commandBtn = ref(Button, 'lowerNode/commandBtn');
  private _tipNode = ref(Node, 'lowerNode/commandBtn/tipNode');
  private _transferBtn = ref(Button, 'lowerNode/transferBtn');
  private _ageNode = ref(Node, 'lowerNode/transferBtn/ageNode');
  private _age = ref(Label, 'lowerNode/transferBtn/ageNode/age');
  private _redPoint = ref(Node, 'lowerNode/transferBtn/redpoint');
  private _intensifyBtn = ref(Node, 'lowerNode/intensifyBtn');

  private readonly _moduleType = HEAD_MODULE_TYPE.GENERAL_GENERAL;
  /**
   * Null until a head is chosen. The getters below then give an empty list, null or a lowest
   * level, so events that come earlier do no harm.
   */
  private _generalData: GeneralData | null = null;
  /** Whether his soldiers can rise, as his head in the list says. */
  private _transferStatus = false;
  /** Whether an upgrade waits for the news of the soldiers in use. */
  private _isTransfer = false;

  override start(): void {
    this.on(EventEnum.GENERAL_LIST_SELECT_HEAD, this._onSelect, this._moduleType);
    this.on(EventEnum.GENERAL_BATTLE_SOLDIER_UPDATE, this._onBattleSoldier);
    this.on(EventEnum.GENERAL_RESET_SOLDIER_CLOSE, this._resetSoldierClose);
    this.on(EventEnum.GENERAL_UPDATE, this._showGrowth);
    this.hear(Protocol.S_2_C_TRANSFER_SOLDIER_RES, this._onTransfer);
  }

  /** On other tabs he can change who fights for him, and grow enough for better soldiers. */
  override onEnable(): void {
    if (this._generalData) {
      // The record must be fresh before the check and the drawing, as both read from it.
      this._readAgain();
      this._transferStatus = canTransferSoldiers(this._generalData);
      this._showAll();
    }
  }

  // Shown soldiers

  private _onSelect({ select_node }: { select_node: GeneralHolder }): void {
    this._generalData = select_node.general_data;
    // A head has already worked out its red point, so the result is taken over without checking
    // the general again.
    if (select_node instanceof GeneralHeadItem) {
      this._transferStatus = select_node.redPoint;
    }
    this._showAll();
  }

  /** The reset changes the roster's record. */
  private _resetSoldierClose(): void {
    this._readAgain();
    this._showAll();
  }

  private _readAgain(): void {
    const { general } = Account.get().role;
    // If the roster does not know the id, the record at hand stays, and a refresh does not leave
    // the panel without a general.
    this._generalData = general.getGeneralById(this._generalData?.id ?? 0) ?? this._generalData;
  }

  /** He grows while he is looked at, and then his soldiers can rise. */
  private _showGrowth(): void {
    const fighting = this._battleSoldier;
    if (this._generalData && fighting) {
      this._transferStatus = canTransferSoldiers(this._generalData);
      this._redPoint.active = this._transferStatus;
      this._showAge(fighting.level);
    }
  }

  private _showAll(): void {
    this._showSoldiers();
    // With a force, _showSoldiers lights no toggle and describes nobody, and this call fills the
    // name, rates and figure. Without one it only brings the description and the lower buttons
    // back.
    this._showForce();
    this._redPoint.active = this._transferStatus;
    const fighting = this._battleSoldier;
    if (fighting) {
      this._offerReinforcement(fighting.level >= LVL_MAX);
      this._showAge(fighting.level);
    }
  }

  private _showSoldiers(): void {
    const { toggles } = this._soldiers;
    for (const [index, id] of this._soldierIds.entries()) {
      const toggle = toggles[index];
      // While a force fights, neither kind counts as fighting, so both toggles go out.
      const isFighting = !this._force && id === this._generalData?.battle_soldier_id;
      showSoldier(toggle.node, rowOf(id));
      // Set silently, so that a redraw is not taken for a choice by the player and sent to the
      // server.
      toggle.setSilently(isFighting);
      if (isFighting) {
        this._describe(rowOf(id));
      }
    }
  }

  private _describe(soldier: SoldierRow | null): void {
    this._nameLb.text = soldier?.name ?? '';
    this._descLb.text = soldier?.Content[0]?.content ?? '';
    showRates(this._infoNode, soldier, COLUMNS);
    this._escort.show(soldier);
  }

  /** Shows the elite force that the general leads in place of his own soldiers. */
  private _showForce(): void {
    const { _generalData: general, _force: force } = this;
    // The _force getter tests the same level, so a force is not shown while the button for it is
    // locked.
    const isOpen = Account.get().role.level >= CommonConfig.COMMAND_OPEN_LVL;
    this._commandBtn.interactable = isOpen;
    this._tipNode.active = !isOpen;
    this._command.node.active = force !== undefined;
    this._descLb.node.active = !force;
    this._lowerNode.active = !force;
    if (general && force) {
      this._command.show(general, force);
      this._nameLb.text = force.name;
      showRates(this._infoNode, force.rates, COLUMNS);
      this._escort.show(rowOf(force.soliderId));
    }
  }

  /**
   * Forces are found by the general's military_id. Below the opening level the result is undefined
   * whatever the map holds, and the panel shows his own soldiers.
   */
  private get _force(): CommandSoldierData | undefined {
    const { role } = Account.get();
    const isOpen = role.level >= CommonConfig.COMMAND_OPEN_LVL;
    return isOpen ? role.command.soldiersMap.get(this._generalData?.military_id ?? 0) : undefined;
  }

  /** Soldiers at the top do not rise any more: materials make them better. */
  private _offerReinforcement(isTop: boolean): void {
    this._intensifyBtn.active = isTop;
    this._transferBtn.node.active = !isTop;
  }

  /** For the first steps a general only has to grow. */
  private _showAge(step: number): void {
    // A step with a question needs no level here, because its costs are checked after the player
    // confirms. Other steps take the level from their needs, or 0 if there are none. If 20 is
    // needed, level 19 locks the button and shows the text, and level 20 opens it.
    const needed = QUESTIONS[step] ? 0 : (needsOfTransfer(step)?.level ?? 0);
    const isYoung = (this._generalData?.level ?? 0) < needed;
    this._transferBtn.interactable = !isYoung;
    this._ageNode.active = isYoung;
    this._age.text = levelText(needed);
  }

  private get _soldierIds(): readonly number[] {
    const general = this._generalData;
    return general ? [general.soldier_id_1, general.soldier_id_2] : [];
  }

  /**
   * Looked up at each use, so it follows battle_soldier_id as soon as that changes, also when a
   * choice is taken back.
   */
  private get _battleSoldier(): SoldierRow | null {
    return rowOf(this._generalData?.battle_soldier_id ?? 0);
  }

  // Soldiers in use

  onSoldierToggle(toggle: Toggle): void {
    const general = this._generalData;
    // Toggles and ids have the same order, so the second toggle stands for soldier_id_2. An
    // unknown toggle gives index -1 and no id, and the method ends below.
    const soldier_id = this._soldierIds[this._soldiers.toggles.indexOf(toggle)];
    if (this._force) {
      // The tap has already lit the toggle, so it is put out again, silently to keep this handler
      // from being called once more.
      toggle.setSilently(false);
      warn('command.tip27');
      return;
    }
    // Choosing the kind that already fights would change nothing, so no request goes out.
    if (!general || !soldier_id || soldier_id === general.battle_soldier_id) {
      return;
    }
    const former = general.battle_soldier_id;
    // The choice counts at once, before the server has answered. The former id is kept so that a
    // refusal can bring it back.
    general.battle_soldier_id = soldier_id;
    this._describe(rowOf(soldier_id));
    const { C_2_S_GENARAL_SET_BATTLE_SOLDIER, S_2_C_UPDATE_GENARALINFO } = Protocol;
    const values = { general_id: general.id, soldier_id };
    ask(C_2_S_GENARAL_SET_BATTLE_SOLDIER, values, S_2_C_UPDATE_GENARALINFO, {
      onRefusal: () => {
        // Taken back only if this choice still stands. If the player has switched again meanwhile,
        // a late refusal must not overwrite the newer choice.
        if (general.battle_soldier_id === soldier_id) {
          general.battle_soldier_id = former;
          // The panel may be gone when the refusal arrives; the general's record is put right all
          // the same, and only the drawing is left out.
          if (this.isValid) {
            this._showSoldiers();
          }
        }
      },
    });
  }

  private _onBattleSoldier(): void {
    // A transfer changes the fighting soldiers too, and the notice of a changed choice would be
    // out of place then. The flag covers one such event and is cleared below.
    if (!this._isTransfer) {
      inform('soldier.change');
    }
    this._isTransfer = false;
    this._readAgain();
    this._showSoldiers();
  }

  // Transfer

  _transferClickEvent(): void {
    const general = this._generalData;
    const soldier = this._battleSoldier;
    if (!general || !soldier) {
      return;
    }
    // Both are looked up by the present level: the needs tell whether there is a further step at
    // all, the question whether the player has to confirm its costs.
    const needs = needsOfTransfer(soldier.level);
    const question = QUESTIONS[soldier.level];
    if (!needs) {
      inform('dialog.general.error16');
    } else if (question) {
      const [title, ...keys] = question;
      const lines = keys.map((key) => getText(key));
      // The second line goes along, because the refusal over the tower repeats it: for LVL_2 that
      // is the text of dialog.general.text4.
      MessageBox.Show(lines.join('\n'), title, () => this._confirmTransfer(needs, lines[1]));
    } else {
      // Steps without a question are sent straight away; their only condition here is the level,
      // which already decides whether the button can be pressed.
      this._sendTransfer(general);
    }
  }

  private _confirmTransfer({ rebirths, money, tower }: TransferNeeds, towerLine: string): void {
    const { role } = Account.get();
    const general = this._generalData;
    if (!general) {
      return;
    }
    // The checks stop at the first shortage, so the player gets one message: lacking both rebirths
    // and money, he hears of the rebirths. Having exactly the needed amount is enough.
    if (general.reincarnation_times < rebirths) {
      warn('general.error.tip.1');
    } else if (role.money < money) {
      warn('etched.zhuzao.text17');
    } else if (role.towerTierCount < tower) {
      informOf(getText('MilitaryOffice.text11') + towerLine);
    } else {
      this._sendTransfer(general);
    }
  }

  /**
   * Only the id is sent. Nothing on the panel changes until _onTransfer has the answer.
   */
  private _sendTransfer({ id: general_id }: GeneralData): void {
    ask(Protocol.C_2_S_TRANSFER_SOLDIER, { general_id }, Protocol.S_2_C_TRANSFER_SOLDIER_RES);
  }

  /** The model has changed the general's soldiers. */
  private _onTransfer(answer: Answers['S_2_C_TRANSFER_SOLDIER_RES']): void {
    const { ret, failed_type, general_id, soldier_id_1, soldier_id_2 } = answer;
    // A refusal only tells its reason; buttons, parade and flag stay as they were.
    if (ret !== ServerRetEnum.SUCCESS) {
      tellTransferRefusal(failed_type);
      return;
    }
    void AudioMgr.instance.playSfx('19-Transfer');
    // Set even if another general is shown by now, because _onBattleSoldier gives its notice
    // without asking whom the news concerns.
    this._isTransfer = true;
    const general = this._generalData;
    // Meanwhile the player may look at somebody else.
    if (general_id === general?.id) {
      const levelBefore = this._battleSoldier?.level ?? 0;
      // Counts in the step just taken: soldiers who stood at LVL_MAX - 1 have now reached the top,
      // so reinforcement takes the place of the transfer.
      this._offerReinforcement(levelBefore >= LVL_MAX - 1);
      // The next step may ask for more than the last one, so the red point is worked out again.
      this._transferStatus = canTransferSoldiers(general);
      this._redPoint.active = this._transferStatus;
      this._parade.march(rowOf(soldier_id_1), rowOf(soldier_id_2));
    }
  }

  // Ways to other screens

  _commandClickEvent(): void {
    if (this._generalData) {
      offerForces(this._generalData);
    }
  }

  _intensifyClickEvent(): void {
    const general = this._generalData;
    // Reinforcement is open only to soldiers at the top; otherwise the player gets a warning and
    // the screen stays closed.
    if (!general || this._firstLevel < LVL_MAX) {
      warn('general.army.strong.1');
      return;
    }
    UIManager.instance.open(ViewModule.GENERAL_INTENSIFY_VIEW, general);
  }

  _resetClickEvent(): void {
    const general = this._generalData;
    if (!general || this._firstLevel === LVL_0) {
      warn('general.soldier.reset.tip.1');
      return;
    }
    UIManager.instance.open(ViewModule.GENERAL_SOLDIER_RESET_VIEW, general);
  }

  _skinClickEvent(): void {
    if (this._generalData) {
      UIManager.instance.open(ViewModule.GENERAL_SKIN_LIST_VIEW, this._generalData);
    }
  }

  /**
   * The first kind speaks for both when reinforcement and reset are checked. Without a general or
   * a row the level counts as LVL_0, which turns both down.
   */
  private get _firstLevel(): number {
    return rowOf(this._generalData?.soldier_id_1 ?? 0)?.level ?? LVL_0;
  }
}

/**
 * Stands below the class that uses it, which works because the methods run only after the module
 * has been loaded.
 */
const rowOf = (id: number): SoldierRow | null => StaticData.instance.soldier.getSoldierById(id);

/**
 * Draws only if the icon, the label and the row are all there; otherwise the toggle keeps its
 * former look.
 */
function showSoldier(toggle: Node, soldier: SoldierRow | null): void {
  const icon = toggle.find('soldier_icon')?.getComponent(Sprite);
  const name = toggle.find('soldier_name')?.getComponent(Label);
  if (icon && name && soldier) {
    showAsyncImage(icon, VexaPath.IMAGES_SOLDIER_ICON + soldier.file.toLowerCase());
    name.text = soldier.name;
  }
}
