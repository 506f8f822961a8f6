import type { View } from '@/core/common/View';
import { ViewShowType } from '@/core/enum/ViewEnum';
import { ViewModule } from '@/core/enum/ViewModule';

/** A request for a screen that waits for its turn. */
export class LoadingInfo {
  /** Opens even while another screen is on its way, which may never come. */
  isUrgent = false;

  constructor(
    public viewModule: ViewModule,
    public showType: ViewShowType | null = ViewShowType.PUSH,
    public loadingModule: ViewModule | null = ViewModule.LOADING_VIEW,
    public params: unknown[] = [],
    /** Runs with the screen on its first frame. */
    public loadCall: ((view: View) => void) | null = null,
  ) {}
}
