import { VexaPath } from '@/config/VexaPath';
import { PassingClouds } from '@/core/common/PassingClouds';
import { PowerPlace } from '@/core/common/PowerPlace';
import { SingleEffectNode } from '@/core/common/SingleEffectNode';
import { CommonConfig } from '@/core/config/CommonConfig';
import { ViewShowType } from '@/core/enum/ViewEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { type Node, type PointerInput, screen, stopTweens, WrapMode } from '@/engine';
import { NewsPlace } from '@/theme';
import { TopmostDim } from '@/theme/TopmostDim';
import { getText } from '@/utils/getText';
import type { Overlaid, ScreenOf } from '../Screens';
import type { UIManager } from '../UIManager';
import { UpdateManager } from '../UpdateManager';
import { KeptPanels } from './KeptPanels';
import { LeftPlace } from './LeftPlace';
import { lanternTexts } from './lanternTexts';
import { LOAD_PATIENCE } from './loadPatience';

type FightForcePanel = ScreenOf<ViewModule.FIGHT_FORCE_PANEL>;
type ReconnectUI = ScreenOf<ViewModule.RECONNECT_VIEW>;
type ShareView = Overlaid[ViewModule.SHARE_PANEL];

/** Screens over which the floating chat button does not show. */
const WITHOUT_CHAT = [
  ViewModule.MAIN_VIEW,
  ViewModule.MAIN_CITY_VIEW,
  ViewModule.LOGIN_GUEST_TIPS_VIEW,
  ViewModule.LOGIN_FIRST_VIEW,
  ViewModule.LOGIN_BY_ONE_KEY_VIEW,
  ViewModule.LOGIN_BY_ACCOUNT_VIEW,
  ViewModule.LOGIN_BY_SDK_VIEW,
  ViewModule.LOGIN_ACCOUNT_LIST_VIEW,
  ViewModule.LOGIN_HELP_VIEW,
  ViewModule.LOADING_RES_UI,
  ViewModule.NEW_ROLE_VIEW,
  // These screens have a chat button of their own.
  ViewModule.EIGHTTROOPS_MAP_UI_VIEW,
  ViewModule.MANSION_VIEW,
];

/** Default height of the fight power's animation, and its size on a head bar. */
export const USUAL_HEIGHT = -150;
const ON_HEAD_BAR = 0.8;
/** Distance of a head bar's middle from the upper edge. */
const HEAD_BAR = 28;
/** Size of the clouds at scale 1. */
const CLOUDS = { width: 1600, height: 900 };

/**
 * Layers above all screens, such as the chat button. Each is created on its first use and then only
 * shown or hidden.
 */
export class Overlays {
  private _clickPos: Node | null = null;
  private _anim: SingleEffectNode | null = null;
  private _loadingRingNode: Node | null = null;
  private _ringTimer?: ReturnType<typeof setTimeout>;
  private _singleEffectNode: SingleEffectNode | null = null;
  private readonly _panels = new KeptPanels(() => this._manager.tips);
  private readonly _skies = new KeptPanels(() => this._manager.loading);
  private _leftPlace: Node | null = null;
  private _isShowReconnect = true;
  private _chatBtn: Node | null = null;

  constructor(private readonly _manager: UIManager) {}

  init(root: Node): void {
    this._loadingRingNode = root.find('loading_ring');
    this._clickPos = root.find('clickNode/clickPos');
    this._chatBtn = root.find('chat/chatBtn');
    if (this._chatBtn) {
      this._chatBtn.active = false;
    }
    const clickNode = root.find('clickNode');
    if (clickNode) {
      clickNode.letsTouchesThrough = true;
      clickNode.on('touch-end', this.showClickAni, this);
    }
  }

  /** The ripple where a finger was lifted. */
  showClickAni({ location }: PointerInput): void {
    const place = this._clickPos;
    if (!place?.parent) {
      return;
    }
    place.position = place.parent.toLocal(location);
    stopTweens(place);
    if (this._anim?.isValid) {
      this._anim.play();
      return;
    }
    this._anim = new SingleEffectNode();
    this._anim.sample = 10;
    this._anim.speed = 2;
    place.addChild(this._anim);
    this._anim.load(`${VexaPath.EFFECT_UI}QT_007`, true, WrapMode.Default, false);
  }

  /** Keeps the player from tapping, but not for good. */
  showLoadingRing(): void {
    const ring = this._loadingRingNode;
    if (!ring?.isValid) {
      return;
    }
    ring.active = true;
    clearTimeout(this._ringTimer);
    this._ringTimer = setTimeout(() => {
      this.hideLoadingRing();
      this._manager.showHyperText(getText('dialog.dynamic.text5'));
    }, LOAD_PATIENCE);
    if (!this._singleEffectNode) {
      this._singleEffectNode = new SingleEffectNode();
      ring.addChild(this._singleEffectNode);
      this._singleEffectNode.load(
        `${VexaPath.EFFECT_UI}loading/LoadNewEff`,
        true,
        WrapMode.Loop,
        false,
      );
    }
  }

  hideLoadingRing(): void {
    clearTimeout(this._ringTimer);
    if (this._loadingRingNode) {
      this._loadingRingNode.active = false;
    }
  }

  share(id: number, button: Node, type: number): void {
    this._panels.use(ViewModule.SHARE_PANEL, (panel) => {
      if (!panel) {
        console.log('the share panel cannot be loaded');
        return;
      }
      const view = panel.getComponent<ShareView>('ShareView');
      view?.ininData(id, type);
      view?.showTalk(button);
    });
  }

  showChangeFightForce(oldValue: number, newValue: number, y: number): void {
    const place = PowerPlace.current;
    if (place?.isLater) {
      place.hold(oldValue, newValue, (from, to) => this.showChangeFightForce(from, to, y));
      return;
    }
    this._panels.use(ViewModule.FIGHT_FORCE_PANEL, (panel) => {
      if (panel) {
        panel.getComponent<FightForcePanel>('FightForcePanel')?.showAddForce(oldValue, newValue);
        this._placeForce(panel, place?.isValid ? place.node : null, y);
      }
    });
  }

  /**
   * On a screen that names no place the number counts where news slides by, such as on the head bar,
   * and without such a place above the dialog that is open.
   */
  private _placeForce(panel: Node, place: Node | null, y: number): void {
    const isUsual = !place && y === USUAL_HEIGHT;
    const free = place ?? (isUsual ? NewsPlace.newest : null);
    const isAbove = isUsual && !free && TopmostDim.isShown;
    panel.scale = (isUsual && free) || isAbove ? ON_HEAD_BAR : 1;
    const height = isAbove ? screen.visibleSize.height / 2 - HEAD_BAR : y;
    panel.position = free ? this._manager.tips.toLocal(free.toWorld()) : { x: 0, y: height };
  }

  showReconnectView(show: boolean): void {
    this._isShowReconnect = show;
    const notice = this._panels.find(ViewModule.RECONNECT_VIEW);
    if (!show && notice) {
      notice.active = false;
    }
    if (!show) {
      return;
    }
    this._panels.use(ViewModule.RECONNECT_VIEW, (panel) => {
      if (panel) {
        // The link may be there again before the notice is.
        panel.active = this._isShowReconnect;
        panel.getComponent<ReconnectUI>('ReconnectUI')?.showConnecting();
      }
    });
  }

  /** Keeps in sight what the player leaves, until the next place is there. */
  leavePlace(): void {
    const left = LeftPlace.make();
    // On a way of several steps the first place stays in sight: it is on the picture.
    this.forgetPlace();
    this._leftPlace = left.node;
    this._manager.loading.addChild(left.node, -1);
    this._skies.use(ViewModule.PLACE_CLOUDS, (clouds) => {
      if (clouds) {
        clouds.scale = Math.max(1, this._manager.getMaxScaleByNode(CLOUDS));
        left.clouds = clouds.getComponent(PassingClouds);
      }
    });
  }

  forgetPlace(): void {
    this._leftPlace?.destroy();
    this._leftPlace = null;
  }

  /** Plays an animation over all screens; the callback comes when it begins, or when it cannot be loaded. */
  showScreenAnim(path: string, callback: () => void, speed: number): void {
    const effect = new SingleEffectNode();
    effect.speed = speed;
    effect.load(path, true, WrapMode.Normal, true, callback, () => {
      effect.destroy();
      callback();
    });
    this._manager.pop.addChild(effect);
  }

  showLanternText(text: string | readonly string[]): void {
    const bar = this._manager.getView(ViewModule.TOP_LANTERN_BAR_UI);
    if (bar) {
      bar.play(text);
      return;
    }
    lanternTexts.push(...[text].flat());
    this._manager.show(ViewModule.TOP_LANTERN_BAR_UI, ViewShowType.NO_LOADING_PUSH);
  }

  /** Makes the chat button follow the screens. */
  startUpdate(): void {
    UpdateManager.instance.registerUpdate('chatBtn', () => this._updateChatBtn());
  }

  private _updateChatBtn(): void {
    const button = this._chatBtn;
    if (!button?.isValid) {
      return;
    }
    const isHidden = WITHOUT_CHAT.some((viewModule) => this._manager.getView(viewModule));
    button.active = CommonConfig.IS_EYE && !isHidden;
  }
}
