/*
 * Sets up the client's shared services in a fixed order, then opens the login or, on a phone,
 * starts the SDK and the update service. `start` waits for the first bundle, `_setUpGame` prepares
 * the services, and `_enter` runs when the preloaded tables are there. On Android `_enter` may
 * stop at the agreement screen, whose callback runs it again from the top.
 */
import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { HotUpdate } from '@/cache/hot_update/HotUpdate';
import { UIItem } from '@/core/common/UIItem';
import { ViewModule } from '@/core/enum/ViewModule';
import { host, type Node, screen } from '@/engine';
import { AGREEMENT_KEY, agreementMark } from '@/login/agreementMark';
import { Login } from '@/login/Login';
import { StorageMgr } from '@/login/StorageMgr';
import { StaticData } from '@/static_data/StaticData';
import { AudioMgr } from './AudioMgr';
import { BundleMgr } from './BundleMgr';
import { NewGuideMgr } from './NewGuideMgr';
import { SDKMgr } from './SDKMgr';
import { UIManager } from './UIManager';
import { UIPoolMgr } from './UIPoolMgr';

// Models and channels register themselves when they are imported here, since they depend on
// everything else.
import '@/cache/role/roleModels';
import '@/login/channels/ChannelFactory';

/** Brings the client up, from its first frame to its first screen. */
export class Init extends UIItem {
  override async start(): Promise<void> {
    console.log(`game lang${import.meta.env?.VEXA_LANG || 'cn'}`);
    UIManager.instance.adapterGameSize();
    await BundleMgr.instance.loadEnterBundle();
    console.log('==load all bundle finish, do enter game==');
    this._setUpGame();
  }

  private _setUpGame(): void {
    Account.get();
    UIManager.instance.init(findInScene('Canvas/UIRoot'));
    screen.makePersistent(this.node);
    NewGuideMgr.instance.init(findInScene('Canvas/UIRoot/guide'));
    // Reading the getter is enough to make the player, which takes the stored volumes at that
    // moment.
    void AudioMgr.instance;
    void EventCenter.instance;
    UIPoolMgr.instance.initPoolInEnter();
    StaticData.instance.preloadJsonRes(() => this._enter());
  }

  private _enter(): void {
    if (!host.isPhone) {
      Login.instance.showGameLogin();
      return;
    }
    // `_hasConsent` must stay last: it opens the agreement screen or sends the device report
    // itself, so it may run only where the first two conditions hold.
    if (host.system === 'Android' && SDKMgr.instance.needPrivacy() && !this._hasConsent()) {
      return;
    }
    SDKMgr.instance.init();
    // Making the service starts its check, so this has to come after the consent above.
    void HotUpdate.instance;
  }

  /** Whether the player has agreed to the terms; before that no data leaves the phone. */
  private _hasConsent(): boolean {
    if (!StorageMgr.instance.get(AGREEMENT_KEY)) {
      const onAccept = () => {
        // Stored before `_enter` runs again, or the check would find no mark and open the
        // agreement once more.
        StorageMgr.instance.set(AGREEMENT_KEY, agreementMark());
        UIManager.instance.setHotUpdateBegin(true);
        this._enter();
      };
      UIManager.instance.setHotUpdateBegin(false);
      UIManager.instance.open(ViewModule.LOGIN_AGREEMENT_VIEW, onAccept);
      return false;
    }
    console.log('sendEquipmentInfo begin');
    Account.get().server.channelHandler.sendEquipmentInfo?.();
    if (SDKMgr.instance.needPrivacyFirst()) {
      SDKMgr.instance.checkPermission();
    }
    return true;
  }
}

function findInScene(path: string): Node {
  const node = screen.root.find(path);
  // A wrong scene stops the start here, with the path in the message, instead of handing null to a
  // manager.
  if (!node) {
    throw new Error(`The start scene has no "${path}"`);
  }
  return node;
}
