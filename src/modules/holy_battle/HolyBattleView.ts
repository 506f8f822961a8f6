import { Account } from '@/cache/account/Account';
import type { Payload } from '@/cache/EventCenter';
import type { HolyBattle } from '@/cache/HolyBattle';
import { VexaPath } from '@/config/VexaPath';
import { showModule } from '@/core/common/showModule';
import { UIView } from '@/core/common/UIView';
import type { EHolyBattleGuardType } from '@/core/enum/EventBattleEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { instantiate, Node, prefabRef, ref, refs, ScrollView, Sprite } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import type { HolyBattlePointRow } from '@/static_data/HolyBattleMapJson';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { warn } from '@/utils/warn';
import { HolyBattleMen } from './HolyBattleMen';
import { HolyBattlePost } from './HolyBattlePost';
import { POSTS, postOf } from './postOf';
import { prepareToShatter } from './shatter';

/** A post with a guard, for jumps to a kind of guards. */
interface Entry {
  readonly idx: number;
  readonly alive: number;
  readonly posX: number;
  readonly type: EHolyBattleGuardType;
}

/** Distance left of the middle at which the map shows a guard. */
const BESIDE_MIDDLE = 100;
const JUMP_DELAY = 0.01;
const FOLLOW = 1.2;

/** The spirit way to the tomb: posts with guards on both sides, and the player's men on their way from one to the next. */
export class HolyBattleView extends UIView {
  _prefabEnemy = prefabRef();
  _spMap = ref(Node);
  _spMapBGs = refs(Sprite);

  private _svMap = ref(ScrollView);
  private _spRewardRedPoint = ref(Node);
  private _men = ref(HolyBattleMen);

  private readonly _posts = new Map<number, HolyBattlePost>();
  /** Guards by post, in the order of the way. */
  private readonly _arrEnemyList = new Map<number, Entry>();
  /** The post of the guard who comes next, 0 when none is left. */
  private _next = 0;

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.HOLY_BATTLE_INFO, this._evtHolyBattleInfo);
    this.on(EventEnum.HOLY_BATTLE_ATTACK_GUARD, this._evtHolyBattleAttackGuard);
    this.on(EventEnum.HOLY_BATTLE_REFRESH_GUARD, this._evtHolyBattleRefreshGuard);
    this.on(EventEnum.HOLY_BATTLE_GET_REWARD, this._evtHolyBattleGetReward);
    // The progress of a fight may come behind its result.
    this.on(EventEnum.HOLY_BATTLE_TASK_INFO, this._showRewardMark);
    this.on(EventEnum.HOLY_BATTLE_ACHIEVEMENT_INFO, this._showRewardMark);
    this.on(EventEnum.HOLY_BATTLE_TOUCH_ENEMY_BAR, this._evtTouchEnemyBar);
  }

  override start(): void {
    super.start();
    this.watch(Protocol.C_2_S_HOLY_BATTLE_INFO);
    this._spMapBGs.forEach((sheet, index) => {
      showAsyncImage(sheet, `${VexaPath.IMAGES_UI}HolyBattle/PNG8_0${index + 1}`);
    });
    const { node } = this._svMap;
    node.scale = UIManager.instance.getMaxScaleByNode(node);
    prepareToShatter(this);
  }

  private get _model(): HolyBattle {
    return Account.get().role.holyBattle;
  }

  // The posts

  /** Builds one post a frame, so that nothing halts. */
  private _refreshMap(): void {
    this._arrEnemyList.clear();
    for (let post = 1; post <= POSTS; post++) {
      this.inFrame(post, () => this._buildPost(post));
    }
    this._showNext();
    this._showRewardMark();
  }

  private _buildPost(post: number): void {
    const row = StaticData.instance.holyBattleMap.getMap(post);
    const place = this._spMap.find(`nodeEnemy${post}`);
    if (!place || !row) {
      return;
    }
    place.destroyChildren();
    const item = instantiate(this._prefabEnemy);
    item.name = 'NodeItem';
    place.addChild(item);
    const view = item.getComponent(HolyBattlePost);
    const guard = this._model.getEnemyAt(post);
    if (!view) {
      return;
    }
    view.spIcon.on('click', () => this._onBtnClick(row), this);
    this._posts.set(post, view);
    if (guard) {
      view.show(guard);
      view.isNext = post === this._next;
      const { alive, guardType: type } = guard;
      this._arrEnemyList.set(post, { idx: post, alive, posX: place.x, type });
    }
  }

  private _onBtnClick(row: HolyBattlePointRow): void {
    const guard = this._model.getEnemyAt(row.ident);
    if (guard?.alive === 0) {
      warn('holybattle.lbl.text16');
    } else if (guard) {
      UIManager.instance.open(ViewModule.HOLY_BATTLE_ENEMY_INFO_VIEW, row);
    }
  }

  /** The player's men have come as far as the first guard who still stands, or to the tomb itself. */
  private _showNext(): void {
    const places = Array.from({ length: POSTS }, (_, index) => index + 1);
    this._next = places.find((place) => this._model.getEnemyAt(place)?.alive === 1) ?? 0;
    for (const [post, view] of this._posts) {
      view.isNext = post === this._next;
    }
    const [x] = postOf(this._next || POSTS);
    if (!this._men.node.active) {
      this._men.placeAt(x);
      this._lookAt(x);
    } else if (x !== this._men.goal) {
      this._men.walkTo(x);
      this._lookAt(x, FOLLOW);
    }
  }

  /** The map is as wide as the window in its own measure, whatever its scale is. */
  private _lookAt(x: number, seconds = 0): void {
    const left = x - this._svMap.node.width / 2 + BESIDE_MIDDLE;
    this._svMap.scrollToOffset({ x: left, y: 0 }, seconds);
  }

  private _showRewardMark(): void {
    this._spRewardRedPoint.active = this._model.hasReward();
  }

  // News

  private _evtHolyBattleInfo(): void {
    this._refreshMap();
  }

  /** Plays the guard's fall, if the player has watched the fight to its end. */
  private _evtHolyBattleAttackGuard(answer: Payload<EventEnum.HOLY_BATTLE_ATTACK_GUARD>): void {
    this._showRewardMark();
    const { battle } = Account.get().role;
    if (answer.isWin === 1) {
      battle.tellAfter(() => {
        if (this.isValid) {
          this._letFall(answer);
        }
      });
    }
  }

  private _letFall({ guardType, index }: Payload<EventEnum.HOLY_BATTLE_ATTACK_GUARD>): void {
    for (const [post, view] of this._posts) {
      const guard = this._model.getEnemyAt(post);
      if (guard?.guardType === guardType && guard.index === index) {
        view.fall(() => {
          this._buildPost(post);
          this._showNext();
        });
      }
    }
  }

  private _evtHolyBattleRefreshGuard(): void {
    this._showRewardMark();
  }

  private _evtHolyBattleGetReward(): void {
    this._showRewardMark();
  }

  private _evtTouchEnemyBar({ type }: Payload<EventEnum.HOLY_BATTLE_TOUCH_ENEMY_BAR>): void {
    console.log('holy battle: jump to a guard of type', type);
    const guards = [...this._arrEnemyList.values()];
    const first = guards.find((guard) => guard.type === type && guard.alive === 1);
    if (first) {
      this.scheduleOnce(() => this._lookAt(first.posX), JUMP_DELAY);
    }
  }

  // Buttons

  onClickReward(): void {
    UIManager.instance.open(ViewModule.HOLY_BATTLE_REWARD_VIEW);
  }

  onClickExplain(): void {
    UIManager.instance.open(ViewModule.HOLY_BATTLE_EXPLAIN_VIEW);
  }

  onClickGeneral(): void {
    showModule(MOUDLE_TYPE.MOUDLE_GENERAL_GENERAL);
  }

  onClickStrategy(): void {
    showModule(MOUDLE_TYPE.MOUDLE_MASTER_ATTACK);
  }

  onClickClose(): void {
    this.disposeSelf();
  }
}
