import { Account } from '@/cache/account/Account';
import { ChannelEnum } from '@/core/enum/ChannelEnum';
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';

/** A panel of the colourful window: its prefab, and the word of the sign beside its name. */
interface ColorfulPanelInfo {
  view: ViewModule;
  sign: string;
  /** Large ones are only fetched when the player wants them. */
  isPreloaded: boolean;
}

const panel = (view: ViewModule, sign: string, isPreloaded = true): ColorfulPanelInfo => ({
  view,
  sign,
  isPreloaded,
});

/** The panels by what they show, a line each. */
const PANELS: ReadonlyMap<ACTIVITY_TYPE, ColorfulPanelInfo> = new Map([
  [ACTIVITY_TYPE.SEVENSTAR_BOX, panel(ViewModule.SEVENSTAR_BOX_PANEL, '宝箱')],
  [ACTIVITY_TYPE.SEVENSTAR_SPIN, panel(ViewModule.SEVENSTAR_TURN_PANEL, '七星')],
  [ACTIVITY_TYPE.SUPPRESS, panel(ViewModule.SUPPRESS_REBEL_PANEL, '出征')],
  [ACTIVITY_TYPE.KIT, panel(ViewModule.SILK_BAG_PANEL, '锦囊')],
  [ACTIVITY_TYPE.REBATE_SHOP, panel(ViewModule.MARKET_PANEL, '铜钱')],
  [ACTIVITY_TYPE.DAILYRECHARGE, panel(ViewModule.EVERY_DAY_ACTIVITY, '黄金')],
  [ACTIVITY_TYPE.SUCCESSIVE_RECHARGE_NEW, panel(ViewModule.SUCCESSION_PAY_ACTIVITY, '礼包')],
  [ACTIVITY_TYPE.SACRIFICE, panel(ViewModule.SACRIFICE_ACTIVITY, '祭祀', false)],
  [ACTIVITY_TYPE.CHEATING_BOAT, panel(ViewModule.BORROW_ARROW_PANEL, '箭')],
  [ACTIVITY_TYPE.INVEST_MONEY, panel(ViewModule.INVEST_MONEY_VIEW, '提升', false)],
  [ACTIVITY_TYPE.LATERN, panel(ViewModule.LATERN_VIEW, '灯笼', false)],
]);

/** The silk bag leads to pages that other publishers do not have. */
const KIT_CHANNELS: readonly ChannelEnum[] = [ChannelEnum.DASK, ChannelEnum.DASK_TEST_IOS];

export function panelOf(type: ACTIVITY_TYPE): ColorfulPanelInfo | undefined {
  const isMissing =
    type === ACTIVITY_TYPE.KIT && !KIT_CHANNELS.includes(Account.get().server.platform);
  return isMissing ? undefined : PANELS.get(type);
}
