import { ChannelEnum } from '@/core/enum/ChannelEnum';

/**
 * The edition that the page plays: the build setting VEXA_EDITION, or "?edition=VEXA" in the address to try
 * another one. Apps know their own.
 */
export function pageEdition(): ChannelEnum {
  const wanted =
    new URLSearchParams(globalThis.location?.search).get('edition') ?? import.meta.env.VEXA_EDITION;
  return Object.values(ChannelEnum).find((edition) => edition === wanted) ?? ChannelEnum.DASK;
}
