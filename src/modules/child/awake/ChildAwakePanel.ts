/*
 * Runs the awakening as a cycle between the server's offers and the events taken from them. An
 * offer is read into the shared awakening state, which the lanterns, sky, moon and prices are then
 * drawn from. A tap leads through the questions, or an automatic step goes past them, to the
 * flight of a lantern and the request at its end. The answer changes the child's values and may
 * open a dialogue, and the next offer starts the cycle again. One flag blocks taps and automatic
 * steps in between; another closes the cycle for good once the awakening is complete.
 */
import { Account } from '@/cache/account/Account';
import type { ChildAwakeAutoData } from '@/cache/child/ChildAwakeAutoData';
import type { ChildData } from '@/cache/child/ChildData';
import { EventCenter } from '@/cache/EventCenter';
import { VexaPath } from '@/config/VexaPath';
import { ask } from '@/core/common/ask';
import { CommonHeadView } from '@/core/common/CommonHeadView';
import { coverWindow } from '@/core/common/coverWindow';
import { PriceMark } from '@/core/common/PriceMark';
import { triumph } from '@/core/common/triumph';
import { UIView } from '@/core/common/UIView';
import { CommonConfig } from '@/core/config/CommonConfig';
import {
  CHILD_AWAKE_EFFECT_VALUE as Rank,
  CHILD_SECTION as Section,
  CHILD_AWAKE_EVENT_TYPE as What,
} from '@/core/enum/ChildEnum';
import { ConsumeTipEnum as Tip } from '@/core/enum/ConsumeTipEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Animator, Label, Node, ref, refs } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { AwakeData } from '@/static_data/AwakeData';
import type { SpecialOutcomeRow } from '@/static_data/SpeicalEvtJson';
import { KitButton } from '@/theme/KitButton';
import { getText } from '@/utils/getText';
import { informOf } from '@/utils/inform';
import { MessageBox, MessageBoxOption } from '@/utils/MessageBox';
import { markedText } from '@/utils/markedText';
import { endStage } from '../endStage';
import { KidFigure } from '../KidFigure';
import { lookOf } from '../kidLook';
import { AutoAwakening } from './AutoAwakening';
import { AwakeChoice } from './AwakeChoice';
import { Awakening } from './Awakening';
import { ChildAwakeEventItem } from './ChildAwakeEventItem';
import { ChildAwakeInfoPanel } from './ChildAwakeInfoPanel';
import { Constellation } from './Constellation';
import { costText, hasGold } from './costs';
import { Encounter } from './Encounter';
import { Moon } from './Moon';
import { SkillList } from './SkillList';
import { say } from './say';
import { tellHit } from './tellHit';

const RESOURCES = [REWARD_GOODS_TYPE.GOLD, REWARD_GOODS_TYPE.COIN];
/** Seconds until the next automatic step, and seconds for which the full moon is shown. */
const PACE = 1;
const FULL_MOON = 1.8;
/** Shooting stars by the rank of a find: small, large and golden. */
const STARS = ['', 'QT140', 'QT139', 'QT138'];

/**
 * Screen of the awakening. Each lantern is an event, and the chosen ones form a chain in the sky.
 */
export class ChildAwakePanel extends UIView {
  _eventItems = refs(ChildAwakeEventItem);

  private _lake = ref(Node, 'lake');
  private _head = ref(CommonHeadView, 'headNode/common_head_ui');
  private _infoPanel = ref(ChildAwakeInfoPanel, 'info');
  private _skills = ref(SkillList, 'info/skills');
  private _sky = ref(Constellation, 'sky');
  private _stage = ref(Moon, 'stage');
  private _moon = ref(Node, 'stage/moon');
  private _kid = ref(KidFigure, 'stage/kid');
  private _effect = ref(Animator, 'effect');
  private _btnStop = ref(Node, 'btnStop');
  private _refreshPrice = ref(PriceMark, 'btnRefresh');
  private _btnAuto = ref(KitButton, 'btnAutoAwake');
  private _autoLabel = ref(Label, 'btnAutoAwake/label');
  private _tries = ref(Label, 'btnAutoAwake/tries/label');
  private _triesNode = ref(Node, 'btnAutoAwake/tries');
  private _tryPrice = ref(PriceMark, 'btnAutoAwake');

  private _awakening!: Awakening;
  private readonly _auto = new AutoAwakening();
  /** Dialogue of a special event while it runs. */
  private _encounter: Encounter | null = null;
  /** Whether the player can tap an event: no lantern moves, and no question is open. */
  private _canSelEvent = true;
  /**
   * Set once and not taken back. From then on offers, taps and the stop button are ignored, and
   * closing leads on to the school.
   */
  private _isComplete = false;

  override init(child: ChildData): void {
    // Must run before onLoad, which reads the child from here.
    this._awakening = new Awakening(child);
  }

  override onLoad(): void {
    super.onLoad();
    const { child } = this._awakening;
    coverWindow(this._lake);
    this._effect.node.active = false;
    this._infoPanel.init(child);
    this._kid.show(lookOf(child), 'wish');
    this._showState();
    this._regist();
  }

  private _regist(): void {
    this.on(EventEnum.CHILD_AWAKE_INFO, this._childAwakeInfoUpdate);
    this.on(EventEnum.CHILD_AWAKE_SEL_EVENT, this._onSelEvent);
    this.on(EventEnum.CHILD_AWAKE_SPE_FINISH, this._onAwakeSpeFinish);
    this.on(EventEnum.CHILD_STOP_AUTO_AWAKE, this._stopAutoAwake);
    this.on(EventEnum.CHILD_AWAKE_START_AUTO, this._autoAwakeEvent);
    this.hear(Protocol.S_2_C_GENERAL_SCHOOL_AWAKE_TRAIN, this._s2cAwakeTrain);
    this._effect.node.on('animation-finished', () => {
      this._effect.node.active = false;
    });
  }

  override start(): void {
    super.start();
    this._head.resTypeAry = RESOURCES;
    this._head.closeBtn.on('click', this._onClose, this);
    this._askInfo();
  }

  override onDestroy(): void {
    this._auto.stop();
    super.onDestroy();
  }

  /** Loads the state, also after a lost link, which has dropped the running request. */
  private _askInfo(): void {
    const { pos } = this._awakening.child;
    // With refresh at 0 the present offer is requested; _requestAwakeInfo sends 1 to get a new
    // one.
    this.watch(Protocol.C_2_S_GENERAL_SCHOOL_AWAKE_INFO, { pos, refresh: 0 });
  }

  private _onClose(): void {
    // Closing while the full moon is shown goes on at once instead of leaving the awakening
    // without its last step.
    if (this._isComplete) {
      this._goOn();
    } else {
      this.disposeSelf();
    }
  }

  // Offer

  private _childAwakeInfoUpdate(info: Answers['S_2_C_GENERAL_SCHOOL_AWAKE_INFO']): void {
    const { _awakening: awakening } = this;
    // Information about another child must not overwrite this one, and a late offer must not bring
    // lanterns back after the end.
    if (info.pos !== awakening.child.pos || this._isComplete) {
      return;
    }
    awakening.read(info);
    // This ends the block that began with a tap, a flight or a refresh.
    this._canSelEvent = true;
    this._kid.feel(lookOf(awakening.child).mood);
    this._showState();
    // Must come before the lanterns are shown and the next automatic step is planned, as a
    // complete awakening has neither.
    if (awakening.isComplete) {
      this._complete();
      return;
    }
    // The dialogue, or the school that shows it, may have been closed before its end.
    if (!UIManager.instance.isOpenOrDue(ViewModule.CONFIDANT_TALK_VIEW)) {
      this._encounter = null;
    }
    // An automatic awakening does not wait for the dialogue.
    if (!this._encounter || this._auto.isRunning) {
      this._showEventItems();
    }
    // Planning a step after each offer is what keeps an automatic run going.
    this._soonAuto();
  }

  private _showState(): void {
    const { _awakening: awakening } = this;
    this._sky.show(awakening.chain);
    this._stage.show(awakening.value);
    this._skills.show(awakening.child.hasSkillIds);
    this._refreshPrice.show(awakening.refreshCost);
    this._tryPrice.showCost(awakening.awakeTimeCost);
    // The number of free tries is visible as long as the next try costs nothing; after that the
    // price of the try applies.
    this._triesNode.active = awakening.awakeTimeCost === 0;
    this._tries.text = getText('child.awake.tries', awakening.remainUseTimes);
  }

  /** Shows the events at their fixed places, some of which may be empty. */
  private _showEventItems(): void {
    const { offer } = this._awakening;
    this._eventItems.forEach((item, index) => {
      const event = offer.at(index);
      // An empty place is passed on as well, so that its old lantern sinks.
      item.offer(event, event !== undefined && offer.goesOn(event));
    });
  }

  // Taking an event

  private _onSelEvent(event: AwakeData): void {
    if (!this._canSelEvent || this._auto.isRunning || this._isComplete) {
      return;
    }
    this._canSelEvent = false;
    this._eventItems.forEach((item, index) => {
      item.rest(index !== event.index);
    });
    new AwakeChoice(
      this._awakening,
      event,
      (chosen) => this.isValid && this._requestAwake(chosen),
      () => this.isValid && this._release(),
    ).begin();
  }

  private _release(): void {
    this._canSelEvent = true;
    for (const item of this._eventItems) {
      item.rest(false);
    }
  }

  /** Raises the lantern, and requests the event when it has become a star. */
  private _requestAwake(event: AwakeData): void {
    const { offer, child } = this._awakening;
    const { index, eventType } = event;
    const item = this._eventItems[index];
    // Worked out before the flight, because both the goal and the message at its end depend on it.
    const goesOn = offer.goesOn(event);
    // A normal event flies to its place in the chain; special events and skills fly to the moon.
    const goal = eventType === What.EVENT ? this._sky.placeOf(goesOn) : this._stage.node.position;
    // Automatic steps come here without passing _onSelEvent, so the block is set here too. It
    // lasts until the next offer or a refusal.
    this._canSelEvent = false;
    if (eventType === What.SPECIAL) {
      for (const other of this._eventItems.filter((one) => one !== item)) {
        other.showItemDisappear();
      }
    }
    this._kid.feel('glad');
    // If the lantern is not visible, the flight is skipped and the request goes out at once.
    item.rise(goal, () => {
      if (goesOn) {
        say('wifeandson.awaken.text34', costText(event));
      }
      ask(
        Protocol.C_2_S_GENERAL_SCHOOL_AWAKE_TRAIN,
        { pos: child.pos, index },
        Protocol.S_2_C_GENERAL_SCHOOL_AWAKE_TRAIN,
        { refusal: Protocol.S_2_C_GENERAL_SCHOOL_WRONG_TIP, onRefusal: () => this._onRefusal() },
      );
      this._auto.count();
    });
  }

  /** Brings back the offer, which a newer one may replace. */
  private _onRefusal(): void {
    if (this.isValid) {
      this._stopAutoAwake();
      // The chosen lantern has already flown off and lost its event, so the offer is shown again
      // from the state still held here, then loaded anew.
      this._release();
      this._showEventItems();
      this._askInfo();
    }
  }

  private _s2cAwakeTrain(answer: Answers['S_2_C_GENERAL_SCHOOL_AWAKE_TRAIN']): void {
    const { child, offer, chain } = this._awakening;
    if (answer.pos !== child.pos) {
      return;
    }
    // The index refers to the offer the event was taken from, so the answer has to be handled
    // before the next information replaces that offer.
    const event = offer.at(answer.index);
    // Special events give their soldiers later, through _showSpeFinishEff.
    if (event?.eventType === What.EVENT) {
      Account.get().role.child.updateChildAttr(event, child);
      this._infoPanel.refresh();
    }
    if (event && answer.eventId > 0) {
      // With a chain of 11 and 12, an event 13 that continues it flashes all three stars; one that
      // breaks it flashes alone.
      this._sky.flash(offer.goesOn(event) ? [...chain, event.ident] : [event.ident]);
      tellHit(answer.eventId);
    }
    if (answer.specEvt > 0) {
      this._meet(new Encounter(answer.specEvt, child));
    }
  }

  // Special events

  private _meet(encounter: Encounter): void {
    // A brief run skips the dialogue and shows the outcome directly.
    if (this._auto.isBrief) {
      this._showSpeFinishEff(encounter.outcome);
    } else {
      // Has to be kept before the dialogue begins, since _onAwakeSpeFinish does nothing without
      // it.
      this._encounter = encounter;
      encounter.begin();
    }
  }

  private _onAwakeSpeFinish(): void {
    // As long as goOn returns true, the encounter stays and its outcome waits for a later finish
    // event.
    if (this._encounter && !this._encounter.goOn()) {
      this._showSpeFinishEff(this._encounter.outcome);
      this._encounter = null;
      // An automatic awakening may have chosen the next lantern already.
      if (this._canSelEvent) {
        // Catches up on the lanterns that _childAwakeInfoUpdate held back during the dialogue.
        this._showEventItems();
      }
    }
  }

  /** Shows the soldiers gained by a special event; there are none for an unknown character. */
  private _showSpeFinishEff(outcome?: SpecialOutcomeRow): void {
    if (!outcome || outcome.rate <= 0) {
      return;
    }
    const { child } = this._awakening;
    const soldiers = child.awakeSoldierNum + outcome.minValue;
    // With a limit of 50, a child with 45 soldiers that gains 10 has 50, not 55.
    child.awakeSoldierNum = Math.min(soldiers, CommonConfig.ADD_SOLIDER_LIMIT);
    this._infoPanel.refresh();
    this._effect.node.active = true;
    // The rate is the index into the list, so a rate of 1 plays QT140 and 3 plays QT138. A rate of
    // 0 has returned above.
    this._effect.play(STARS[outcome.rate]);
    informOf(getText(`child.label.speffect${outcome.rate}`) + outcome.minValue);
  }

  // Other events

  onRefresh(): void {
    const { events, skillId } = this._awakening.offer;
    const isRare = skillId > 0 || events.some(({ effectValue }) => effectValue === Rank.THREE);
    if (!this._canSelEvent || this._auto.isRunning) {
      return;
    }
    // This question is asked even when the refresh is free, because the rare event would be lost.
    // If the refresh has a price, _doRefresh then asks about that separately.
    if (isRare) {
      const question = new MessageBoxOption(getText('wifeandson.awaken.text32'));
      question.consumeTip = Tip.AWAKEN_IGNORE_RARE_CARD;
      question.success = () => this._doRefresh(false);
      MessageBox.Show(question);
    } else {
      this._doRefresh(false);
    }
  }

  private _doRefresh(isAuto: boolean): void {
    const price = this._awakening.refreshCost;
    // A free refresh needs no question, and an automatic run pays without one. If its gold runs
    // out, the run stops, whereas a refresh by hand without enough gold sends nothing.
    if (price === 0 || (isAuto && hasGold(price))) {
      this._requestAwakeInfo();
    } else if (isAuto) {
      this._stopAutoAwake();
    } else if (hasGold(price)) {
      const question = new MessageBoxOption(markedText('child.hint.text7', price));
      question.consumeTip = Tip.AWAKEN_REFRESH_TIPS;
      question.success = () => this._requestAwakeInfo();
      MessageBox.Show(question);
    }
  }

  private _requestAwakeInfo(): void {
    // Keeps the old lanterns from being tapped, and an automatic step from starting, until the new
    // offer or a refusal arrives.
    this._canSelEvent = false;
    ask(
      Protocol.C_2_S_GENERAL_SCHOOL_AWAKE_INFO,
      { pos: this._awakening.child.pos, refresh: 1 },
      Protocol.S_2_C_GENERAL_SCHOOL_AWAKE_INFO,
      { locks: [this._btnStop], onRefusal: () => this._onRefusal() },
    );
  }

  // Automatic awakening

  onAutoAwake(): void {
    // The same button starts and stops. The last settings are passed along so that the window can
    // open with them.
    if (this._auto.isRunning) {
      this._stopAutoAwake();
    } else if (!this._isComplete) {
      const { remainUseTimes } = this._awakening;
      UIManager.instance.open(ViewModule.CHILD_AWAKE_AUTO_VIEW, remainUseTimes, this._auto.data);
    }
  }

  private _autoAwakeEvent(data: ChildAwakeAutoData): void {
    this._auto.start(data);
    this._showAuto();
    this._soonAuto();
  }

  private _stopAutoAwake(): void {
    this._auto.stop();
    this._showAuto();
  }

  private _showAuto(): void {
    const { isRunning } = this._auto;
    this._btnAuto.colour = isRunning ? 'red' : 'gold';
    this._autoLabel.text = getText(isRunning ? 'child.awake.stopAuto' : 'wifeandson.awaken.text9');
  }

  private _soonAuto(): void {
    // Several offers within the same second lead to one step, as each of them starts the wait
    // again.
    this.unschedule(this._doAutoAwake);
    if (this._auto.isRunning) {
      this.scheduleOnce(this._doAutoAwake, PACE);
    }
  }

  /**
   * Kept as a field, so that unschedule gets the very function that scheduleOnce was given.
   */
  private readonly _doAutoAwake = (): void => {
    // While a lantern moves, the next offer continues the run.
    if (!this._auto.isRunning || !this._canSelEvent) {
      return;
    }
    const step = this._auto.next(this._awakening);
    if (step === 'stop') {
      this._stopAutoAwake();
    } else if (step === 'refresh') {
      this._doRefresh(true);
    } else {
      // What is left is an event. It is taken without AwakeChoice, so no question interrupts the
      // run.
      this._requestAwake(step);
    }
  };

  // End of the awakening

  onStop(): void {
    const { CHILD_STOP_AWAKE_COST: price } = CommonConfig;
    // The price is checked before the question; without the gold no box opens.
    if (this._isComplete || !hasGold(price)) {
      return;
    }
    const question = new MessageBoxOption(markedText('wifeandson.awaken.text60', price));
    question.consumeTip = Tip.AWAKEN_STOP;
    question.success = () => this._stop();
    MessageBox.Show(question);
  }

  private _stop(): void {
    const { child } = this._awakening;
    // The screen closes right after the request is handed over and does not wait for its end.
    endStage(child, Protocol.C_2_S_GENERAL_SCHOOL_CHILD_REBUILD_STOP, { pos: child.pos });
    this.disposeSelf();
  }

  /** Shows the full moon before the choice of the skill. */
  private _complete(): void {
    // Set first, so that an offer arriving during the full moon no longer changes the screen.
    this._isComplete = true;
    this._stopAutoAwake();
    for (const item of this._eventItems) {
      item.showItemDisappear();
    }
    triumph(this._moon, getText('20054'));
    // If the player does not close the screen sooner, it goes on by itself after 1.8 seconds.
    this.scheduleOnce(this._goOn, FULL_MOON);
  }

  /** Returns to the school, which shows the child's new state and closes this screen. */
  private readonly _goOn = (): void => {
    const { child } = this._awakening;
    // The section can rise here but not fall. It is set before showChildPanelBySection is given
    // the child, so that the new state is already in place.
    child.section = Math.max(child.section, Section.EIGHT);
    EventCenter.instance.emit(EventEnum.CHILD_SHOW_GLOABL_EFF, `${VexaPath.CHILD_UI}QT130`);
    Account.get().role.child.showChildPanelBySection(child);
    this.disposeSelf();
  };

  // Help

  onHits(): void {
    UIManager.instance.open(ViewModule.CHILD_DOUBLE_HIT_VIEW, this._awakening.chain);
  }

  onHelp(): void {
    UIManager.instance.open(ViewModule.CHILD_DESC_VIEW);
  }
}
