import { EventCenter } from '@/cache/EventCenter';
import { EventEnum } from '@/core/enum/EventEnum';
import { HEAD_MODULE_TYPE } from '@/core/enum/ItemEnum';
import type { GeneralData } from '@/static_data/GeneralData';

/** Lets the panels beside a list of generals show one of them, or show him anew when he has changed. */
export function showGeneral(
  general_data: GeneralData | null,
  list = HEAD_MODULE_TYPE.GENERAL_GENERAL,
): void {
  EventCenter.instance.emit(
    EventEnum.GENERAL_LIST_SELECT_HEAD,
    { select_node: { general_data } },
    list,
  );
}
