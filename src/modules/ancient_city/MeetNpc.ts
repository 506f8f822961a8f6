/*
 * Fills the encounter with the troop of the current floor and passes the player's choices on to
 * AncientCity. On start it reads the state, shows one of two groups of buttons depending on
 * whether the player is beaten, and lets the guard step in. A fight is only requested here:
 * MeetOpponent keeps its result and calls `_afterFight` once the report is closed or none is
 * awaited. A victory moves on and closes the view, while a defeat leaves it open with the buttons
 * for the beaten.
 */
import { AncientBattleType, AncientCity } from '@/cache/ancient_city/AncientCity';
import { VexaPath } from '@/config/VexaPath';
import { countTo } from '@/core/common/countTo';
import { shine } from '@/core/common/shine';
import { showModule } from '@/core/common/showModule';
import { ColorConfig } from '@/core/config/ColorConfig';
import { ConsumeTipEnum } from '@/core/enum/ConsumeTipEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { ease, Label, Node, RichText, ref, Sprite, tween } from '@/engine';
import type { Answers } from '@/network/protocol/Protocol';
import {
  MOST_INSPIRED,
  PRICE_OF_INSPIRATION,
  priceOfDetour,
  priceOfRematch,
} from '@/rules/ancientCity';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { INK } from '@/theme';
import { askForGold } from '@/utils/askForGold';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { inShort } from '@/utils/inShort';
import { MessageBox } from '@/utils/MessageBox';
import { plainText } from '@/utils/plainText';
import { StringUtil } from '@/utils/StringUtil';
import { warn } from '@/utils/warn';
import { askForBribe, askForRematch, askToQuit } from './afterDefeat';
import { MeetOpponent } from './MeetOpponent';

/** Colours of a troop's name by its difficulty; all others are white. */
const NAME_COLOURS: Readonly<Record<number, number>> = {
  2: ColorConfig.BLUE,
  3: ColorConfig.GREEN,
  4: ColorConfig.EQUIP_NAME_YELLOW,
  5: ColorConfig.RED,
  6: ColorConfig.PURPLE,
  7: ColorConfig.ORANGE,
};
/** The words of the first floor's guard stand behind this number. */
const WORDS = 68;
/**
 * Distance to the right of his place from which the guard comes in.
 */
const STEP_IN = 60;

/** A troop bars the way: the player fights it, goes round it, or leaves. */
export class MeetNpc extends MeetOpponent {
  private _npcName = ref(RichText, 'plate/name');
  private _npcTalk = ref(Label, 'talk/label');
  private _talk = ref(Node, 'talk');
  private _head = ref(Sprite, 'guard');
  private _formation = ref(Sprite, 'formation/picture');
  private _atkNum = ref(Label, 'inspire/isp_bg/atk_num');
  private _defNum = ref(Label, 'inspire/isp_bg/def_num');
  private _normalParent = ref(Node, 'normal');
  private _loseParent = ref(Node, 'lose');
  private _detourPrice = ref(Label, 'normal/btn_2/price/num');
  private _againPrice = ref(Label, 'lose/btn_3/price/num');
  private _bribe = ref(Node, 'lose/btn_2');

  /**
   * MeetOpponent compares this with the type of each result that arrives and ignores those of
   * other fights.
   */
  protected readonly _battleType = AncientBattleType.NPC;

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.ON_ANCIENT_INSPIRE, this.onInspire);
    this.on(EventEnum.ON_ANCIENT_RESET, this.onReset);
  }

  /**
   * The listeners are in place since onLoad; here the view is filled before the guard starts to
   * move.
   */
  override start(): void {
    super.start();
    this.refresh();
    this._showButtons();
    this._stepIn();
  }

  // The troop

  private get _troop() {
    // Looked up anew at each use, so it follows the city, floor and position held by AncientCity.
    // Without an npc, position 0 is asked for, and callers must be ready for no troop at all.
    const { curCityId, npc } = AncientCity.instance;
    return StaticData.instance.ancientCity.getTroop(curCityId, this._floor, npc?.npc_pos ?? 0);
  }

  /**
   * Counts from 1, which also stands in while there is no scene data.
   */
  private get _floor(): number {
    return AncientCity.instance.sceneData?.cur_layer ?? 1;
  }

  /**
   * Writes everything that depends on the floor. If the troop or the icon is missing, that part
   * keeps what it showed before and the rest is still filled.
   */
  refresh(): void {
    const { _troop: troop } = this;
    const { ancientCity } = StaticData.instance;
    const { curCityId, sceneData, challengeNum } = AncientCity.instance;
    if (troop) {
      const colour = NAME_COLOURS[troop.difficulty] ?? ColorConfig.WHITE;
      this._npcName.text = StringUtil.rich(plainText(troop.name), colour);
      this._showFormation(troop.formationId, troop.armys);
    }
    const icon = ancientCity.getNpc(curCityId, this._floor)?.icon;
    if (icon) {
      showAsyncImage(this._head, picturePath(icon));
    }
    // The guard of floor 1 speaks text 1 + 68 = 69, that of floor 2 text 70, so the texts must
    // follow one another in the order of the floors.
    this._npcTalk.text = getText(`dialog.ancientCity.text${this._floor + WORDS}`);
    // Worked out from the same count of detours as in `detour`, so the label and the question
    // agree.
    this._detourPrice.text = priceOfDetour(sceneData?.detour_times ?? 0);
    this._detourPrice.node.color = AncientCity.instance.canDetour() ? INK.gold : INK.loss;
    this._againPrice.text = priceOfRematch(challengeNum);
    this._refreshInspire();
  }

  /** Pairs of a place and its soldiers. */
  private _showFormation(formation: number, armys: string): void {
    const path = `${VexaPath.IMAGES_UI}Formation/ui_a_140_${formation}`;
    showAsyncImage(this._formation, path);
    const places = this._formation.node.children;
    // All places are hidden first, so that none of a troop shown earlier stays behind; the loop
    // below brings back those that are manned.
    for (const place of places) {
      place.active = false;
    }
    // Reads the list two values at a time: "1,500,3,200" puts 500 soldiers on place 1 and 200 on
    // place 3. A last value without a partner is dropped.
    for (const [, place, soldiers] of armys.matchAll(/([^,]+),([^,]+)/g)) {
      // Places count from 1 and children from 0. A number with no such child gives undefined, and
      // the pair is skipped.
      const node = places[Number(place) - 1];
      const label = node?.getComponent(Label);
      if (node && label) {
        node.active = true;
        label.text = inShort(Number(soldiers));
      }
    }
  }

  private _stepIn(): void {
    const { node } = this._head;
    // His place must be read before he is shifted, because the tween brings him back to it.
    const { x } = node;
    node.x = x + STEP_IN;
    node.opacity = 0;
    // The speech stays hidden on the way and is brought back by `_bgAnimFinish` at the end of the
    // tween.
    this._talk.active = false;
    tween(node)
      .to(0.3, { x, opacity: 255 }, ease.quintOut)
      .call(() => this._bgAnimFinish())
      .start();
  }

  /** Shows his speech once he has arrived. */
  private _bgAnimFinish(): void {
    // Starting from a smaller scale lets the bubble spring open instead of merely appearing.
    this._talk.active = true;
    this._talk.scale = 0.6;
    tween(this._talk).to(0.2, { scale: 1 }, ease.backOut).start();
  }

  // Before a fight

  inspire(): void {
    // The lower of the values decides, so inspiring is refused only when attack and defence have
    // both reached the limit. If just one has, the player may still go on.
    if (Math.min(...AncientCity.instance.inspire) >= MOST_INSPIRED) {
      warn('tower.enter.notice10');
      return;
    }
    const { ANCIENT_CITY_INSPIRE } = ConsumeTipEnum;
    askForGold('ancientCity.inspire', PRICE_OF_INSPIRATION, ANCIENT_CITY_INSPIRE, () =>
      AncientCity.instance.msg.inspireReq(),
    );
  }

  /**
   * The answer to `inspire`. A result of 0 means failure and leaves the numbers as they are;
   * otherwise they are read again from AncientCity, which must hold the new values by now.
   */
  onInspire({ res }: Answers['S_2_C_ANCIENT_CITY_INSPIRE']): void {
    if (res === 0) {
      warn('cs.battle.text28');
      return;
    }
    this._refreshInspire();
    shine(this._atkNum.node);
    inform('cs.battle.text27');
  }

  /**
   * Runs on opening and after each successful inspiration; the numbers count to their new values,
   * and writePercent adds the sign.
   */
  private _refreshInspire(): void {
    const [attack, defence] = AncientCity.instance.inspire;
    countTo(this._atkNum, attack, writePercent);
    countTo(this._defNum, defence, writePercent);
  }

  escape(): void {
    MessageBox.Show(getText('ancientCity.escape.ask'), '', () =>
      AncientCity.instance.msg.escapeReq(),
    );
  }

  detour(): void {
    const price = priceOfDetour(AncientCity.instance.sceneData?.detour_times ?? 0);
    // On consent the view closes at once, without waiting for the answer to the request.
    askForGold('dialog.ancientCity.text49', price, ConsumeTipEnum.ANCIENT_CITY_2, () => {
      AncientCity.instance.msg.detourReq();
      this.disposeSelf();
    });
  }

  /**
   * The view stays open, since it must still receive the result of the fight.
   */
  attack(): void {
    AncientCity.instance.msg.attackNpcReq();
  }

  // After a fight

  protected _afterFight(hasWon: boolean): void {
    // After a victory the move to the next step is requested before the view closes. After a
    // defeat the buttons are chosen again, which relies on AncientCity already counting the player
    // as beaten.
    if (hasWon) {
      AncientCity.instance.msg.moveReq();
      this.disposeSelf();
    } else {
      this._showButtons();
    }
  }

  /**
   * Exactly one of the two groups is visible. As the choice comes from AncientCity and not from
   * this view, opening it again after a defeat shows the right group too.
   */
  private _showButtons(): void {
    const { isBeaten } = AncientCity.instance;
    this._normalParent.active = !isBeaten;
    this._loseParent.active = isBeaten;
    // On the first floor there is no bribe; it lies in the group for the beaten, so it is seen
    // only after a defeat.
    this._bribe.active = this._floor > 1;
  }

  quit(): void {
    askToQuit();
  }

  bribe(): void {
    // Closing is handed over as a callback, so askForBribe decides when the view goes, as
    // askForRematch does below.
    askForBribe(this._troop?.name ?? '', () => this.disposeSelf());
  }

  continueAtk(): void {
    askForRematch(() => this.disposeSelf());
  }

  onReset(): void {
    this.disposeSelf();
  }

  // Help

  guide(): void {
    UIManager.instance.open(ViewModule.ANCIENT_CITY_STRATEGY);
  }

  generalView(): void {
    showModule(MOUDLE_TYPE.MOUDLE_GENERAL_GENERAL);
  }

  equipView(): void {
    showModule(MOUDLE_TYPE.MOUDLE_GENERAL_EQUIPMENT);
  }
}

/**
 * May stand below the class because it is first used when a view refreshes, long after the module
 * has been loaded.
 */
const writePercent = (value: number): string => `${value}%`;
