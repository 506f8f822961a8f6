import { Account } from '@/cache/account/Account';
import { BaseUnit } from '@/core/common/BaseUnit';
import { ActionEnum } from '@/core/enum/ActionEnum';
import { clock, Label, type Point, ref, stopTweens, tween } from '@/engine';
import type { KnightMoveInfo } from '@/network/protocol/ProtocolKnightTower';
import { RIDE_SECONDS } from '@/rules/knightTower';
import { INK } from '@/theme';

/** Seconds until he sets out, and until somebody hears that he has acted. */
const PAUSE = 0.6;
/** Milliseconds to wait for the result of a blow. */
const ANSWER_TIMEOUT = 3000;
/** Opacity of a knight who has left the fight. */
const GONE = 0.4;
/** Seconds in which he disappears at the boss, and in which he is back. */
const FADE = 0.2;
const OWN_NAME = 0xffe08a;

/** A knight of the team: he waits at his place, rides over a bridge to the boss, and strikes. */
export class KnightTowerPlayer extends BaseUnit {
  private _title = ref(Label, 'title');

  private _index = 0;
  private _home!: Point;
  private _moveInfo: KnightMoveInfo | null = null;
  private _state = ActionEnum.IDLE;
  private _walkCallback: (() => void) | null = null;
  private _loadPath = '';
  private _actsUntil = 0;
  private _isAway = false;

  override onLoad(): void {
    super.onLoad();
    this._home = this.node.position;
  }

  /** Index in the team, which identifies his movements. */
  get index(): number {
    return this._index;
  }
  set index(value: number) {
    this._index = value;
  }

  get moveInfo(): KnightMoveInfo | null {
    return this._moveInfo;
  }
  set moveInfo(member: KnightMoveInfo | null) {
    this._moveInfo = member;
    this._title.text = member?.name ?? '';
    this._title.node.color = this.isOwn ? OWN_NAME : INK.cream;
  }

  /** Whether the player himself rides. */
  get isOwn(): boolean {
    const { name = '', server_id = '' } = this._moveInfo ?? {};
    return Account.get().role.knightTower.isSelf(server_id, name);
  }

  /** Present action; setting it plays nothing. */
  get state(): ActionEnum {
    return this._state;
  }
  set state(value: ActionEnum) {
    this._state = value;
  }

  /** Whether he is striking or falling. */
  get isActing(): boolean {
    const isBusy = this._state === ActionEnum.ATTACK || this._state === ActionEnum.DEAD;
    return isBusy && clock.now < this._actsUntil;
  }

  /** Hides a knight who has left the fight, and may return. */
  set isAway(value: boolean) {
    if (value !== this._isAway) {
      this._isAway = value;
      this.node.opacity = this._opacity;
    }
  }

  set walkCallback(callback: (() => void) | null) {
    this._walkCallback = callback;
  }

  /** Loads his pictures; a knight who rides already goes on riding. */
  override load(path: string): void {
    if (path !== this._loadPath) {
      this._loadPath = path;
      this._multipleEffect.load(path);
      this._multipleEffect.act(this._state);
    }
  }

  override play(action: ActionEnum, callback: (() => void) | null = null): void {
    this._state = action;
    this._actsUntil = clock.now + ANSWER_TIMEOUT;
    stopTweens(this.node, this._index);
    this.node.opacity = this._opacity;
    super.play(action);
    if (callback) {
      this.scheduleOnce(() => {
        this.unscheduleAll();
        callback();
      }, PAUSE);
    }
  }

  standAtHome(): void {
    this.standAt(this._home);
  }

  /** Places the figure; nearer ones are drawn in front. */
  standAt({ x, y }: Point): void {
    this.node.setPosition(x, y);
    this.node.zIndex = -Math.round(y);
  }

  /** Continues the ride after another animation. */
  checkWalk(): void {
    super.play(ActionEnum.WALK);
  }

  walk(end: Point, callback: () => void): void {
    this._walkCallback = callback;
    tween(this.node)
      .tag(this._index)
      .delay(PAUSE)
      .to(RIDE_SECONDS - PAUSE, { x: end.x, y: end.y })
      .call(() => this._walkFunc())
      .start();
  }

  stopWalk(): void {
    this.play(ActionEnum.IDLE);
  }

  /** Brings him back to his place, where he waits. */
  goHome(): void {
    this.play(ActionEnum.IDLE);
    tween(this.node)
      .tag(this._index)
      .to(FADE, { opacity: 0 })
      .call(() => this.standAtHome())
      .to(FADE, { opacity: this._opacity })
      .start();
  }

  private _walkFunc(): void {
    this.play(ActionEnum.ATTACK);
    this._walkCallback?.();
  }

  private get _opacity(): number {
    return this._isAway ? 255 * GONE : 255;
  }
}
