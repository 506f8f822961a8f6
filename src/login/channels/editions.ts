import { ChannelEnum } from '@/core/enum/ChannelEnum';

const {
  DASK,
  DASK99,
  DASK1344,
  DASK1344Pre,
  DASK133499,
  DASKTRY,
  DASK_APPSTORE,
  DASK_APPSTORE_TEST,
  DASK_TEST_IOS,
  CORVEL_TAPTAP,
  CORVEL_TOUTIAO,
  CORVELUC,
  LOCAL_TEST,
  TEST,
  TW,
  VEXA,
  ZIDIZIRUD,
} = ChannelEnum;

const only = (...members: ChannelEnum[]): ReadonlySet<ChannelEnum> => new Set(members);

/** Differences of the client in some distribution editions. */
export const editions = {
  /** The publisher's own and his partners'. */
  publisher: only(
    DASK,
    DASK_TEST_IOS,
    DASK99,
    DASK133499,
    DASK_APPSTORE,
    DASK_APPSTORE_TEST,
    TEST,
    LOCAL_TEST,
    DASK1344,
    DASK1344Pre,
    CORVELUC,
    CORVEL_TAPTAP,
    CORVEL_TOUTIAO,
    DASKTRY,
  ),
  /** Log in through the game's own account screens; all others through the app's. */
  ownAccounts: only(
    DASK,
    DASK_TEST_IOS,
    DASK99,
    DASK133499,
    VEXA,
    DASK_APPSTORE,
    DASK_APPSTORE_TEST,
    TEST,
    LOCAL_TEST,
    DASK1344,
    DASK1344Pre,
    CORVEL_TAPTAP,
    CORVEL_TOUTIAO,
    DASKTRY,
    TW,
  ),
  appStore: only(DASK_APPSTORE, DASK_APPSTORE_TEST),
  regional: only(TW, ZIDIZIRUD),
  /** iOS editions whose accounts are switched inside the channel's own dialogs. */
  channelFirms: only(ChannelEnum.Nuvo_IOS, ChannelEnum.NuvoZF_IOS, ChannelEnum.PEMBA_IOS),
  /** Offer to register with one tap. */
  oneKeyRegister: only(DASK, DASK99, DASK133499, DASK1344, DASKTRY, VEXA),
  /** Come in several packages, which their ad ids tell apart. */
  packages: only(DASK, DASK1344),
  /** Editions whose packages may show advertisements. */
  adPackages: only(DASK, DASK1344, DASKTRY),
  /** Ask for the permissions of the app right after the privacy agreement. */
  permissionsFirst: only(ChannelEnum.VEXAXIAOMI, ChannelEnum.VEXAVIVO),
  /** Rated for adults. */
  adults: only(TW, ZIDIZIRUD, ChannelEnum.ZOLGOOGLE),
};
