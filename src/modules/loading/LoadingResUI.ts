import { Account } from '@/cache/account/Account';
import { GameData } from '@/cache/account/GameData';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { VexaPath } from '@/config/VexaPath';
import { UIView } from '@/core/common/UIView';
import { ViewShowType } from '@/core/enum/ViewEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { BundleMgr } from '@/core/manager/BundleMgr';
import { HeldAssets } from '@/core/manager/helpers/HeldAssets';
import { StandingQuestion } from '@/core/manager/helpers/StandingQuestion';
import { ResManager } from '@/core/manager/ResManager';
import { UIManager } from '@/core/manager/UIManager';
import { UIPoolMgr } from '@/core/manager/UIPoolMgr';
import {
  type Asset,
  type AssetType,
  FontAsset,
  host,
  JsonAsset,
  Label,
  Node,
  Prefab,
  ref,
  Sprite,
  SpriteFrame,
  TextAsset,
  yieldToPage,
} from '@/engine';
import { Login } from '@/login/Login';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { MathUtil } from '@/utils/MathUtil';
import { MessageBoxOption } from '@/utils/MessageBoxOption';
import { StaticDataUtil } from '@/utils/StaticDataUtil';
import { buildingPictures } from '../main_city/buildingPictures';

/** Share of each stage in the bar; together 1. */
const STEP_BUNDLE_VAL = 0.6;
const STEP1_VAL = 0.3;
const STEP2_VAL = 0.1;

// Seconds
const FAKE_TICK = 0.1;
const FAKE_RATE_TIME = 2;
const TIPS_TIME = 5;
const LOGIN_POLL = 1;
const LOOK_TIME = 1;
/** Seconds after which a missing answer counts as a silent server. */
const ANSWER_TIMEOUT = 20;

// Milliseconds, both from the moment that everything is loaded
const ENTER_DELAY = 100;
const CALLBACK_DELAY = 1000;

/** Screens for the choice or creation of a role, during which the server waits. */
const ROLE_SCREENS = [ViewModule.NEW_ROLE_VIEW, ViewModule.CHOOSE_ACCOUNT_VIEW];

/** The text for a server that has taken the link and says nothing. */
const SILENT_SERVER = 'server.login.silent';

const TIPS = 8;
const MAP_TILES = ['nc_2_1', 'nc_2_2', 'nc_2_3', 'nc_2_4', 'nc_2_5', 'nc_2_6', 'jz003_1'];

/** Prefabs for the first minute in the main city. */
const FIRST_PREFABS = [
  ViewModule.MAIN_CITY_VIEW,
  ViewModule.MENU_VIEW,
  ViewModule.RIGHT_TOP_BAR_VIEW,
  ViewModule.NEW_GUIDE_TALK_ITEM,
  ViewModule.NEW_GUIDE_TOUCH_ITEM,
  ViewModule.NEW_GUIDE_WEAK_ITEM,
  ViewModule.NEW_GUIDE_MASK_ITEM,
  ViewModule.HYPER_TEXT_ITEM,
  ViewModule.BTN_EFFECT_ITEM,
  ViewModule.CHAT_SELF_ITEM,
  ViewModule.CHAT_OTHER_ITEM,
  ViewModule.CHAT_SYSTEM_ITEM,
  ViewModule.CHAT_VIEW,
];

interface ResData {
  file: readonly string[];
  type: AssetType;
}

/** Between the start screen and the main city: logs in to the game server while it loads the game's data. */
export class LoadingResUI extends UIView {
  /** Stays for the next time that the player enters. */
  private static readonly _held = new HeldAssets();

  private _loadBar = ref(Sprite, 'loadingBar/bar');
  private _sploadingspot = ref(Node, 'loadingBar/bar/sploadingspot');
  private _percentLb = ref(Label, 'loadingBar/percentLb');
  private _tipsLb = ref(Label, 'a1344/hintLb');

  private _tipsStrs: string[] = [];
  private _tipsIdx = 0;

  private _fakeStepTime = 0;
  private _curFakeStepRate = 0;

  private _loadStep1Arr: ResData[] = [];
  private _maxStep1ResVal = 0;
  private _curStep1ResVal = 0;
  private _jsonAssets: JsonAsset[] = [];
  private _missingTables: string[] = [];
  private readonly _tableQuestion = new StandingQuestion();
  private readonly _maxStep2ResVal = MAP_TILES.length;
  private _curStep2ResVal = 0;
  /** Last request to the server. */
  private _request: 'nothing' | 'login' | 'data' = 'nothing';
  /** Seconds for which it has owed the answer. */
  private _silence = 0;
  /** The server has sent all that it sends at the start. */
  private _hasLoadCharInfo = false;
  private _callback?: () => void;

  /** @param callback runs once the player is in his main city */
  override init(callback?: () => void): void {
    this._callback = callback;
  }

  override onLoad(): void {
    super.onLoad();
    UIManager.instance.hideLoadingRing();
    this.hear(Protocol.S_2_C_CHAR_LOAD_END, this._onLoadCharEnd);
    this._loadBar.fill = 0;
    this._startTips();
    this.schedule(this._look, LOOK_TIME);
    void this._loadOtherBundle();
  }

  override onDestroy(): void {
    this._silence = 0;
    this._tellSilence();
    super.onDestroy();
  }

  private _loadProgress(value: number): void {
    this._loadBar.fill = value;
    this._sploadingspot.x = this._loadBar.node.width * value;
    this._percentLb.text = `${Math.ceil(value * 100)}%`;
  }

  // Tips

  private _startTips(): void {
    const { preLoaded } = StaticData.instance;
    const tips = Array.from({ length: TIPS }, (_, i) =>
      preLoaded.getLangByKey(`loading.tip.${i + 1}`),
    );
    this._tipsStrs = shuffle(tips);
    this._showNextTip();
    this.schedule(() => this._showNextTip(), TIPS_TIME);
  }

  private _showNextTip(): void {
    this._tipsLb.text = this._tipsStrs[this._tipsIdx];
    this._tipsIdx = (this._tipsIdx + 1) % TIPS;
  }

  // The bundle. How much of it is there nobody can tell, so the bar creeps on by itself.

  private async _loadOtherBundle(): Promise<void> {
    this.schedule(this._loadBundleFakePg, FAKE_TICK);
    await BundleMgr.instance.loadOtherBundle();
    await yieldToPage();
    if (!this.isValid) {
      return;
    }
    Login.instance.loginServer();
    this._request = 'login';
    this.unschedule(this._loadBundleFakePg);
    this._loadProgress(STEP_BUNDLE_VAL);
    this._loadStep1();
  }

  private readonly _loadBundleFakePg = (): void => {
    if (!this._curFakeStepRate || this._fakeStepTime >= FAKE_RATE_TIME) {
      this._curFakeStepRate = MathUtil.randomRangeInt(1, 8) / 1000;
      this._fakeStepTime = 0;
    }
    this._fakeStepTime += FAKE_TICK;
    this._loadProgress(Math.min(STEP_BUNDLE_VAL, this._loadBar.fill + this._curFakeStepRate));
  };

  // Stage 1: tables, words and the first screens

  private _loadStep1(): void {
    console.log('---start load step1 res....---');
    this._percentLb.text = '';
    this._loadStep1Arr = [
      { file: StaticData.JSON_ARY, type: JsonAsset },
      { file: [`${VexaPath.STATIC_DATA}words`], type: TextAsset },
      { file: FIRST_PREFABS, type: Prefab },
    ];
    if (!host.isNative) {
      this._loadStep1Arr.push({ file: [VexaPath.FONT_DIR], type: FontAsset });
    }
    for (const { file, type } of this._loadStep1Arr) {
      this._maxStep1ResVal += file.length;
      for (const path of file) {
        this._load(path, type);
      }
    }
  }

  private _load(path: string, type: AssetType): void {
    ResManager.instance.loadAsset(path, type, null, (_error, asset) =>
      this._onComplete1CallBack(path, type, asset),
    );
  }

  private _onComplete1CallBack(path: string, type: AssetType, asset: Asset | null): void {
    if (asset) {
      LoadingResUI._held.add(asset, type);
    }
    if (!this.isValid) {
      return;
    }
    this._curStep1ResVal = Math.min(this._curStep1ResVal + 1, this._maxStep1ResVal);
    const share = this._curStep1ResVal / this._maxStep1ResVal;
    this._loadProgress(STEP_BUNDLE_VAL + share * STEP1_VAL);
    if (asset instanceof JsonAsset) {
      this._takeTable(asset);
    } else if (type === JsonAsset) {
      this._missingTables.push(path);
    } else if (asset instanceof TextAsset) {
      const { instance: data } = StaticData;
      data.sensitiveMap = data.makeSensitiveMap(asset.text.split('\n'));
    } else if (asset instanceof FontAsset) {
      StaticData.instance.curUseFont = asset;
    }
    this._askForMissingTables();
    this._checkLoadStep2();
  }

  private _takeTable(table: JsonAsset): void {
    this._jsonAssets.push(table);
    if (this._jsonAssets.length === StaticData.JSON_ARY.length) {
      StaticData.instance.init(this._jsonAssets);
      void StaticData.instance.buildAhead();
      this.schedule(this._waitEnterGame, LOGIN_POLL);
    }
  }

  /** The game cannot do without a single one. */
  private _askForMissingTables(): void {
    const [missing] = this._missingTables;
    const isDue = missing !== undefined && this._curStep1ResVal === this._maxStep1ResVal;
    const text = isDue ? getText('loading.table.error', missing) : '';
    this._tableQuestion.keep(text, () => {
      const option = new MessageBoxOption(text);
      option.success = this._loadTablesAgain;
      option.fail = KeepAlive.instance.lostLink.backToStart;
      return option;
    });
  }

  private readonly _loadTablesAgain = (): void => {
    const paths = this._missingTables.splice(0);
    this._curStep1ResVal -= paths.length;
    for (const path of paths) {
      this._load(path, JsonAsset);
    }
  };

  /** The tables are there; the player's data follow as soon as the server has let him in. */
  private readonly _waitEnterGame = (): void => {
    if (Login.instance.loginSuc) {
      Connection.get().send(Protocol.C_2_S_LOAD_CHAR_INFO);
      this._request = 'data';
      this._silence = 0;
      this.unschedule(this._waitEnterGame);
    }
  };

  private _onLoadCharEnd(): void {
    this._hasLoadCharInfo = true;
    this._checkLoadStep2();
  }

  private _checkLoadStep2(): void {
    const isLoaded = this._curStep1ResVal === this._maxStep1ResVal;
    if (isLoaded && this._hasLoadCharInfo && isPlayerKnown() && this._request !== 'nothing') {
      this._request = 'nothing';
      UIPoolMgr.instance.initPool();
      console.log('---load step1 res finish---');
      this._loadStep2();
    }
  }

  // Failures

  private readonly _look = (): void => {
    this._askForMissingTables();
    // Necessary data can arrive after the end of the load.
    this._checkLoadStep2();
    this._silence = this._isServerDue ? this._silence + LOOK_TIME : 0;
    this._tellSilence();
  };

  private _tellSilence(): void {
    const { lostLink } = KeepAlive.instance;
    if (this._silence >= ANSWER_TIMEOUT) {
      lostLink.trouble = SILENT_SERVER;
    } else if (lostLink.trouble === SILENT_SERVER) {
      lostLink.trouble = '';
    }
  }

  private get _isServerDue(): boolean {
    if (!Connection.get().connected) {
      return false;
    }
    const isPlayerDue =
      Login.instance.loginSuc || ROLE_SCREENS.some((view) => UIManager.instance.getView(view));
    return this._request === 'data' || (this._request === 'login' && !isPlayerDue);
  }

  // Stage 2: the map of the main city in its season

  private _loadStep2(): void {
    console.log('---start load step2 res....---');
    const season = StaticDataUtil.SEASON[GameData.instance.season];
    for (const tile of MAP_TILES) {
      const path = `${VexaPath.MODULES_UI}main_city/${season}/${tile}`;
      ResManager.instance.loadAsset(path, SpriteFrame, null, (_error, tile) => {
        // The cache keeps it until the main city asks for it.
        ResManager.instance.releaseAsset(tile, SpriteFrame);
        this._onComplete2CallBack();
      });
    }
    preloadBuildings();
  }

  private _onComplete2CallBack(): void {
    if (!this.isValid) {
      return;
    }
    this._curStep2ResVal++;
    const share = this._curStep2ResVal / this._maxStep2ResVal;
    this._loadProgress(STEP_BUNDLE_VAL + STEP1_VAL + share * STEP2_VAL);
    this._checkLoadMainCity();
  }

  private _checkLoadMainCity(): void {
    if (this._curStep2ResVal < this._maxStep2ResVal) {
      return;
    }
    console.log('---load all res finish enter game---');
    setTimeout(() => {
      // The player may have gone back to the start screen.
      if (this.isValid) {
        UIManager.instance.show(ViewModule.MAIN_CITY_VIEW, ViewShowType.REPLACE_ALL);
        setTimeout(() => this._callback?.(), CALLBACK_DELAY - ENTER_DELAY);
      }
    }, ENTER_DELAY);
  }
}

/** Whether the records have come that the city needs. */
function isPlayerKnown(): boolean {
  const { charInfo, level } = Account.get().role;
  return charInfo !== null && level > 0;
}

function shuffle<T>(list: readonly T[]): T[] {
  const rest = [...list];
  return list.map(() => rest.splice(MathUtil.randomRangeInt(0, rest.length - 1), 1)[0]);
}

/** The bar does not wait for these, but with them the main city opens the sooner. */
function preloadBuildings(): void {
  for (const id of Account.get().role.mainCity.buildMap.keys()) {
    const row = StaticData.instance.castleMap.getBuildById(id);
    if (row) {
      const { standing, shadow } = buildingPictures(row);
      ResManager.instance.preLoadAsset([standing, shadow], SpriteFrame);
    }
  }
}
