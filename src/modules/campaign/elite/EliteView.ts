/*
 * Shows one elite chapter and lets the player attack it, mop it up or buy its cards. _mapId names
 * the chapter: start draws what the tables know about it and asks the server for the rest, and
 * _onInfo stores the answer and draws again. Attacks and purchases do not count on their own;
 * after the server's answer they ask for fresh numbers. _eliteInstanceInfo stays null until the
 * first answer, and the attack and card buttons do nothing before then.
 */
import { Account } from '@/cache/account/Account';
import { VexaPath } from '@/config/VexaPath';
import { ask } from '@/core/common/ask';
import { CommonHeadView } from '@/core/common/CommonHeadView';
import { pop } from '@/core/common/pop';
import { UIView } from '@/core/common/UIView';
import { CampaignTypeEnum } from '@/core/enum/CampaignEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { DISCOUNT_TYPE, ELITE_IDENT, REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Button, Label, Node, ref, Sprite } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { Protocol_S2S_EliteCardBuy } from '@/network/protocol/ProtocolElite';
import type { EliteRow } from '@/static_data/EliteCfgJson';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { informOf } from '@/utils/inform';
import { inShort } from '@/utils/inShort';
import { MessageBox } from '@/utils/MessageBox';
import { warn } from '@/utils/warn';
import { EliteCountType, EliteMaxInfo } from '../EliteMaxInfo';
import { SpoilItem } from '../prefight/SpoilItem';
import { tellEliteRewards } from '../tellEliteRewards';
import { EliteRivals } from './EliteRivals';

const RESOURCES = [REWARD_GOODS_TYPE.COIN, REWARD_GOODS_TYPE.GOLD];

/** An elite chapter at a time: who holds out there, what he leaves, and the ways to fight him. */
export class EliteView extends UIView {
  /** Pictures of the stones, in the order of the chapters. */
  _stoneSpAry: readonly string[] = [];

  private _head = ref(CommonHeadView, 'head_ui/common_head_ui');
  private _bg = ref(Sprite, 'bg');
  private _rivals = ref(EliteRivals, 'rivals');
  private _title = ref(Label, 'title');
  private _preBtn = ref(Node, 'pre_btn');
  private _nextBtn = ref(Node, 'next_btn');
  private _attackBtn = ref(Button, 'attack_btn');
  private _attackLabel = ref(Label, 'attack_btn/label');
  private _mopOutBtn = ref(Node, 'mop_out_btn');
  private _leftCount = ref(Label, 'left_count_txt');
  private _stone = ref(Sprite, 'stone');
  private _stoneCount = ref(Label, 'stone_count');
  private _cardBtn = ref(Node, 'card_btn');
  private _cardCount = ref(Label, 'card_count');
  private _spoils = ref(Node, 'spoils');
  private _desc = ref(Node, 'desc_node');

  /**
   * The chapter chosen last. It moves as soon as an arrow is tapped, while the screen follows when
   * the answer comes.
   */
  private _mapId = 0;
  private _mapMaxId = 0;
  private _eliteInstanceInfo: Answers['S_2_C_ELITE_INSTANCE_INFO'] | null = null;
  /**
   * Attacks left according to the last answer. The 0 it starts with means nothing while
   * _eliteInstanceInfo is null.
   */
  private _eliteLeftNum = 0;
  /**
   * Leads from a chapter to the material id of its stone.
   */
  private readonly _stoneIdMap = new Map<number, number>();

  /** The list of the day's duties says how often he can attack; each chapter knows better. */
  override init(_attackLeft = 0, _attackTotal = 0): void {}

  override onLoad(): void {
    super.onLoad();
    this._mapMaxId = StaticData.instance.eliteCfg.getMaxEliteIdByLevel(Account.get().role.level);
    // The first one can always be looked at.
    this._mapId = Math.max(1, this._mapMaxId);
    for (const [id, stone] of Object.entries(ELITE_IDENT)) {
      this._stoneIdMap.set(Number(id), stone);
    }
  }

  override start(): void {
    super.start();
    this._head.resTypeAry = RESOURCES;
    this._head.closeBtn.on('click', this.disposeSelf, this);
    this._desc.active = false;
    this._leftCount.text = '';
    // Draws picture, enemies and spoils from the tables at once, so that the window is not empty
    // while the server is being asked.
    this._showInstance();
    this.on(EventEnum.MATERIAL_UPDATE, this._showStones);
    // The listeners are in place before the requests go out, so that no answer is missed.
    this.hear(Protocol.S_2_C_ELITE_INSTANCE_INFO, this._onInfo);
    this.hear(Protocol.S_2_C_ELITE_CARDS_INFO, this._onCardsInfo);
    this.hear(Protocol.S_2_S_ELITE_CARD_BUY, this._onCardBuy);
    this.hear(Protocol.S_2_C_ELITE_INSTANCE_AUTO_ATTACK, this._onAutoAttack);
    this._request();
    this.watch(Protocol.C_2_S_ELITE_INSTANCE_CARD_INFO);
  }

  /** Whatever lay above may have asked about other chapters. */
  override onRestart(): void {
    this._request();
  }

  // Display

  private _request(): void {
    this.watch(Protocol.C_2_S_ELITE_INSTANCE_INFO, { ident: this._mapId });
  }

  /**
   * auto_attack decides which button there is, and attack_left whether it can be used. With
   * auto_attack 0 the attack button stays and is disabled at 0 attacks. With auto_attack 1 the
   * mop-out button takes its place and disappears at 0 attacks, so then neither is shown.
   */
  private _onInfo(info: Answers['S_2_C_ELITE_INSTANCE_INFO']): void {
    this._eliteInstanceInfo = info;
    this._eliteLeftNum = info.attack_left;
    this._leftCount.text = getText('rich.label.left') + info.attack_left;
    const isMastered = info.auto_attack !== 0;
    const isOver = info.attack_left === 0;
    this._mopOutBtn.active = isMastered && !isOver;
    this._attackBtn.node.active = !isMastered;
    this._attackBtn.interactable = !isOver;
    this._attackLabel.text = getText(
      isOver ? 'dialog.supercampaign.text86' : 'dialog.supercampaign.text1',
    );
    // This is where a step to another chapter becomes visible, because _step itself draws nothing.
    this._showInstance();
  }

  private _showInstance(): void {
    const id = this._mapId;
    this._title.text = this._row?.name ?? '';
    // _isOpen is false for an id without a row as well as for one above the player's level, so the
    // arrows disappear at both ends.
    this._preBtn.active = this._isOpen(id - 1);
    this._nextBtn.active = this._isOpen(id + 1);
    showAsyncImage(this._bg, `${VexaPath.MODULES_UI}elite/${id}`, undefined, (reason) =>
      console.error('elite view-->', reason),
    );
    // Nothing waits for the enemies. A second call for the same chapter returns at once, so
    // drawing again after every answer does not read the map again.
    void this._rivals.show(id);
    this._showSpoils();
    // Chapters count from 1 and the list of pictures from 0, so chapter 1 takes the first picture.
    showAsyncImage(this._stone, this._stoneSpAry[id - 1] ?? '');
    this._showStones();
  }

  private get _row(): EliteRow | null {
    return StaticData.instance.eliteCfg.getItemById(this._mapId);
  }

  private _isOpen(id: number): boolean {
    const row = StaticData.instance.eliteCfg.getItemById(id);
    return row !== null && row.needLevel <= Account.get().role.level;
  }

  /**
   * Also runs when the player's materials change. Without stones the text is empty rather than
   * "*0".
   */
  private _showStones(): void {
    const stone = this._stoneIdMap.get(this._mapId) ?? 0;
    const count = Account.get().role.material.getMaterialCountById(stone);
    this._stoneCount.text = count > 0 ? `*${inShort(count)}` : '';
  }

  private _showSpoils(): void {
    const { eliteCard } = StaticData.instance;
    const rewards = eliteCard.getItemById(this._mapId)?.Reward ?? [];
    // The number of places is fixed by the window: places without a reward are hidden, and rewards
    // beyond the last place are not shown.
    for (const [index, item] of this._spoils.getComponentsInChildren(SpoilItem).entries()) {
      const reward = rewards[index];
      item.node.active = reward !== undefined;
      if (reward) {
        const amount = eliteCard.getRewardAmount(reward);
        const { costType, value } = reward;
        // A reward with a value of its own keeps it and gets the amount as num. With a value of 0
        // the amount takes the place of the value, as for coins.
        item.init(value ? { costType, value, num: amount } : { costType, value: amount }, 1);
      }
    }
  }

  // Other chapters and explanations

  _onPre(): void {
    this._step(-1);
  }

  _onNext(): void {
    this._step(1);
  }

  /** The buttons show what is open when the answer comes, and a hasty player taps before. */
  private _step(step: number): void {
    // The check uses the chapter already stepped to, not the one on screen. From 3, with 4 the
    // last one open, two quick taps stop at 4.
    if (this._isOpen(this._mapId + step)) {
      this._mapId += step;
      this._request();
    }
  }

  _onDesc(): void {
    this._desc.active = true;
  }

  _onDescClose(): void {
    this._desc.active = false;
  }

  _onStone(): void {
    // The stone opens the list of what the chosen chapter's card can give.
    UIManager.instance.open(ViewModule.ELITE_DROP_VIEW, this._mapId);
  }

  // Attacks

  /** Whether there is an attack left; who has none is told so. */
  private _canAttack(): boolean {
    // Before the first answer the result is false without a word, since nothing is known yet; the
    // warning is for a known count of 0.
    if (this._eliteInstanceInfo && this._eliteLeftNum < 1) {
      warn('dialog.supercampaign.text32');
    }
    return this._eliteInstanceInfo !== null && this._eliteLeftNum > 0;
  }

  _onAttack(): void {
    if (this._canAttack()) {
      const name = this._row?.name ?? '';
      // The question names the chapter and the attacks left, and the chapter is entered when the
      // player agrees.
      const question = getText('dialog.supercampaign.text13', name, this._eliteLeftNum);
      MessageBox.Show(question, '', () =>
        Account.get().role.campaign.enterInstance(this._mapId, CampaignTypeEnum.ELITE),
      );
    }
  }

  _onMopOut(): void {
    if (this._canAttack()) {
      const info = Object.assign(new EliteMaxInfo(), {
        type: EliteCountType.AUTO_ATTACK,
        title: getText('dialog.supercampaign.text34'),
        max_value: this._eliteLeftNum,
        // The number window hands back the info object, and its cur_value is the number of attacks
        // to send, with the attacks left as its upper limit.
        ok_callback: (_text: string, { cur_value }: EliteMaxInfo) => this._mopOut(cur_value),
      });
      UIManager.instance.open(ViewModule.ELITE_MAX_VIEW, info);
    }
  }

  private _mopOut(attack_num: number): void {
    const request = { ident: this._mapId, attack_num };
    ask(
      Protocol.C_2_S_ELITE_INSTANCE_AUTO_ATTACK,
      request,
      Protocol.S_2_C_ELITE_INSTANCE_AUTO_ATTACK,
    );
  }

  private _onAutoAttack(answer: Answers['S_2_C_ELITE_INSTANCE_AUTO_ATTACK']): void {
    tellEliteRewards(answer);
    // The rewards are told in any case, but the button jumps just when at least one attack was
    // carried out.
    if (answer.count > 0) {
      pop(this._mopOutBtn);
    }
    // The answer is not used to lower the count here. The chapter is asked about again, and
    // _onInfo then sets the number and the buttons; the daily duties are asked about as well.
    this._request();
    this.watch(Protocol.C_2_S_SHOW_DAILY_INFO);
  }

  // Cards

  /** A card that the table has no price for is not on sale. */
  _onCard(): void {
    // The card belongs to the chapter of the last answer, which can still be the former one right
    // after an arrow was tapped. Price, rewards and purchase all use this ident, so they fit
    // together.
    const info = this._eliteInstanceInfo;
    if (!info) {
      return;
    }
    const { role } = Account.get();
    const { eliteCard } = StaticData.instance;
    const discount = role.getDiscountById(DISCOUNT_TYPE.ELITE_CARD);
    // The discount is a factor: a price of 90 at 0.5 gives 45, and 999 gold then buys at most 22
    // cards. A price of 0 gives a maximum of 0 and avoids dividing by it.
    const price = eliteCard.getCardPriceById(info.ident) * discount;
    const request = Object.assign(new EliteMaxInfo(), {
      type: EliteCountType.CARD,
      title: getText('dialog.supercampaign.text18'),
      max_value: price > 0 ? Math.floor(role.gold / price) : 0,
      tips_callback: (chosen: EliteMaxInfo) => {
        // The total is rounded down once, after multiplying: three cards at 4.5 cost 13, not 12.
        // It is stored in the info object because _buyCards compares it with the player's gold, so
        // this has to run before the purchase is confirmed.
        chosen.price = Math.floor(price * chosen.cur_value);
        const rewards = eliteCard.getCardRewardStringByCount(info.ident, chosen.cur_value);
        return getText('dialog.supercampaign.text19_1', chosen.price, rewards);
      },
      ok_callback: (_text: string, chosen: EliteMaxInfo) => this._buyCards(info.ident, chosen),
    });
    UIManager.instance.open(ViewModule.ELITE_MAX_VIEW, request);
  }

  private _buyCards(card_id: number, { price, cur_value }: EliteMaxInfo): void {
    // Stops a purchase of no cards, as with a maximum of 0, and one that the gold no longer covers
    // by the time it is confirmed. Both get the same warning.
    if (cur_value < 1 || Account.get().role.gold < price) {
      warn('rich.label.goldLess');
      return;
    }
    ask(
      Protocol.C_2_S_ELITE_CARD_BUY,
      { card_id, value: cur_value },
      Protocol.S_2_S_ELITE_CARD_BUY,
    );
  }

  private _onCardBuy({ card_id, num }: Protocol_S2S_EliteCardBuy): void {
    // The server answers a refusal with a number below 1, and then nothing is told or asked again.
    if (num < 1) {
      warn('elite.card.refused');
      return;
    }
    const { eliteCard } = StaticData.instance;
    // The rewards are those of the card named in the answer, multiplied by describeReward for the
    // number bought, whatever chapter is on show by now.
    for (const reward of eliteCard.getItemById(card_id)?.Reward ?? []) {
      informOf(eliteCard.describeReward(reward, num));
    }
    pop(this._cardBtn);
    // The number of cards bought so far is not counted here; _onCardsInfo shows it when the answer
    // comes.
    this.watch(Protocol.C_2_S_ELITE_INSTANCE_CARD_INFO);
  }

  private _onCardsInfo({ buy_num }: Answers['S_2_C_ELITE_CARDS_INFO']): void {
    // With no card bought the text stays empty.
    this._cardCount.text = buy_num > 0 ? getText('elite.card.bought', buy_num) : '';
  }
}
