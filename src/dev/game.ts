import { Account } from '@/cache/Account';
import { Toast } from '@/core/common/Toast';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { StaticData } from '@/static_data/StaticData';
import { AdjustNum } from '@/utils/AdjustNum';
import { CCUtil } from '@/utils/CCUtil';
import { DialogUtil } from '@/utils/DialogUtil';
import { MessageBox } from '@/utils/MessageBox';
import { NoticeUtil } from '@/utils/NoticeUtil';
import { StaticDataUtil } from '@/utils/StaticDataUtil';

/** What the browser's console reaches as `game`. */
export const game = {
  Account,
  AdjustNum,
  CCUtil,
  DialogUtil,
  MessageBox,
  NoticeUtil,
  StaticData,
  StaticDataUtil,
  Toast,
  UIManager,
  ViewModule,
};
