/*
 * Gives each button of the page of screens a handler that asks the managers for one kind of
 * screen, message or picker. `start` fills the table and gives the objects at the edges their
 * pictures and tips. Both these objects and the sample rewards come from `THINGS` by way of
 * `describeThings`, and the number pickers report the chosen value through `sayNumber`.
 */
import { load } from '@test/load';
import { HyperTextData } from '@/core/common/HyperTextData';
import { TableView } from '@/core/common/TableView';
import { Toast } from '@/core/common/Toast';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { HYPER_TEXT_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { ViewShowType } from '@/core/enum/ViewEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Component, Node, type PointerInput, Prefab, ref, Sprite } from '@/engine';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { getCostInfo } from '@/static_data/costInfo';
import { AdjustNum } from '@/utils/AdjustNum';
import { showAsyncImage } from '@/utils/asyncPictures';
import { MessageBox } from '@/utils/MessageBox';
import { NoticeUtil } from '@/utils/NoticeUtil';
import { StaticDataUtil } from '@/utils/StaticDataUtil';

/**
 * Also stands in the heading of the table, so that the number shown and the number of rows agree.
 */
export const ROWS = 10_000;

/** Objects at the edges of the screen, where their tips need space. */
const THINGS = [
  [Kind.EQUIPMENT, 111],
  [Kind.COIN, 50_000],
  [Kind.EQUIPMENT, 1116],
  [Kind.MATERIAL, 1],
  [Kind.GOLD, 100],
  [Kind.GENERAL, 14],
  [Kind.EQUIPMENT, 775],
  [Kind.EQUIPMENT, 8104],
] as const;

/** Every kind of screen, message and tip that the view manager shows, behind a button each. */
export class ScreensPage extends Component {
  private _table = ref(TableView, 'panel/table');
  private _things = ref(Node, 'things');

  override start(): void {
    this._table.init(ROWS);
    const rewards = describeThings();
    // Objects and rewards are matched by their index, so `things` must not have more children than
    // `THINGS` has entries; at present there are 8 of both.
    for (const [index, thing] of this._things.children.entries()) {
      const icon = thing.find('icon')?.getComponent(Sprite);
      if (icon) {
        showAsyncImage(icon, rewards[index].icon);
      }
      StaticDataUtil.registTipsByCostInfo(rewards[index], thing);
    }
  }

  /** Opens five screens in one frame; they load one after another. */
  onFiveScreens(): void {
    const { instance } = UIManager;
    instance.open(ViewModule.RES_WAY_VIEW, Kind.COIN);
    instance.open(ViewModule.NEW_WORLD_HELP_TEXT_VIEW);
    instance.open(ViewModule.ADJUST_NUM_UI, 10);
    instance.open(ViewModule.COMMON_DIALOG_VIEW, ViewModule.COMMON_BOARD_VIEW);
    // The slice takes the first three of `THINGS`: equipment 111, 50,000 of the coin and equipment
    // 1116.
    instance.open(ViewModule.COMMON_REWARD_UI, describeThings().slice(0, 3));
  }

  async onTwoQuestions(): Promise<void> {
    // A question that is still being loaded would keep the second one out.
    await load(ViewModule.LOADING_VIEW, Prefab);
    // Once both prefabs are awaited, the two calls of `Show` follow each other without a pause, so
    // the second question comes while the first is still open.
    await load(ViewModule.MESSAGE_BOX_VIEW, Prefab);
    MessageBox.Show('先问的在下面，等上面的答完再答。', '', () => say('下面的已确定'));
    MessageBox.Show('后问的在上面，只关闭自己。', '', () => say('上面的已确定'));
  }

  onToasts(): void {
    const { instance } = UIManager;
    instance.showHyperText('普通的提示');
    instance.showHyperText('不能这样做的提示', HYPER_TEXT_TYPE.WARNING);
    // A list makes one message of several parts, and a part can carry its own colour.
    instance.showHyperText([new HyperTextData('多段'), new HyperTextData('多色', 'ffcc66')]);
    NoticeUtil.showReward(Kind.EQUIPMENT, 111, 2);
    Toast.ShowText(
      '上方的短提示',
      2,
      Toast.ToastType.ONE,
      Toast.Position.TOP,
      Toast.ToastColor.GREEN,
    );
  }

  onNews(): void {
    UIManager.instance.ShowLanternTxt([
      '<color=#ffcc66>关羽</c>在国战中五连胜！',
      '国家增益：全国粮草产量提升。',
    ]);
  }

  onRewards(): void {
    const { COMMON_REWARD_UI } = ViewModule;
    UIManager.instance.show(COMMON_REWARD_UI, ViewShowType.NO_LOADING_PUSH, null, describeThings());
  }

  onNumber(): void {
    AdjustNum.Show(99, sayNumber, (value) => `共 ${value} 个`);
  }

  onColouredNumber(): void {
    // The last function writes the line of text for the number chosen so far: 3 gives 60, as each
    // piece counts for 20.
    AdjustNum.ShowNew(99, sayNumber, (value) => `将得到<color=#66ff33>${value * 20}</c>银两`);
  }

  onPurchase(): void {
    // The destructuring puts only the first entry of the list, equipment 111, into `picker.item`.
    AdjustNum.showAdjustView(20, 15, sayNumber, (picker) => {
      [picker.item] = describeThings();
    });
  }

  onWindow(): void {
    UIManager.instance.showMoudle(MOUDLE_TYPE.MOUDLE_MASTER_ATTACK);
  }

  onFightPower(): void {
    UIManager.instance.showChangeFightForce(3_586_420, 3_612_900);
  }

  onRing(): void {
    UIManager.instance.showLoadingRing();
    // Nothing else on this page takes the ring away, so a timer of this component does.
    this.scheduleOnce(() => UIManager.instance.hideLoadingRing(), 2);
  }

  onReconnect(): void {
    UIManager.instance.showReconnectView();
    // The same method hides the view again when it is given `false`.
    this.scheduleOnce(() => UIManager.instance.showReconnectView(false), 3);
  }

  onShare({ currentTarget }: PointerInput): void {
    UIManager.instance.share(111, currentTarget, 0);
  }
}

/**
 * Keeps the order of `THINGS`, on which the matching by index in `start` and the picks from the
 * front of the list rely.
 */
function describeThings(): CostInfoData[] {
  return THINGS.map(([kind, value]) => getCostInfo(kind, value));
}

function say(text: string): void {
  UIManager.instance.showHyperText(text);
}

function sayNumber(value: number): void {
  say(`选择了 ${value}`);
}
