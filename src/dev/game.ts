import { Account } from '@/cache/account/Account';
import { Toast } from '@/core/common/Toast';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { LoadingInfo } from '@/core/manager/helpers/LoadingInfo';
import { NewGuideMgr } from '@/core/manager/NewGuideMgr';
import { UIManager } from '@/core/manager/UIManager';
import { assets, Component, clock, Node, screen } from '@/engine';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import { StaticData } from '@/static_data/StaticData';
import { AdjustNum } from '@/utils/AdjustNum';
import { CCUtil } from '@/utils/CCUtil';
import { DialogUtil } from '@/utils/DialogUtil';
import { MessageBox } from '@/utils/MessageBox';
import { NoticeUtil } from '@/utils/NoticeUtil';
import { StaticDataUtil } from '@/utils/StaticDataUtil';
import { countHeld } from './countHeld';
import { placeOf } from './placeOf';

/** Object `game` in the browser's console. */
export const game = {
  Account,
  AdjustNum,
  assets,
  CCUtil,
  clock,
  Component,
  Connection,
  DialogUtil,
  LoadingInfo,
  MessageBox,
  MOUDLE_TYPE,
  NewGuideMgr,
  Node,
  NoticeUtil,
  Protocol,
  screen,
  StaticData,
  StaticDataUtil,
  Toast,
  UIManager,
  ViewModule,
  countHeld,
  placeOf,
};
