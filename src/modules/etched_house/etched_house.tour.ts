/*
 * Lists the four tabs of the house and the view of one stamp as stops of the tour.
 */
import { tour } from '@test/tour/Stop';

export default tour(
  { tab: 'MOUDLE_ETCH_INLAY' },
  { tab: 'MOUDLE_ETCH_UPGRADE' },
  { tab: 'MOUDLE_ETCH_BAG' },
  { tab: 'MOUDLE_ETCH_CARAVAN' },
  {
    see: 'GENERAL_STAMP_VIEW',
    with: (_role, { StaticData }) => {
      return [{ stamp_data: StaticData.instance.etched.getEtchedType(1, 5)!, stamp_type: 1 }];
    },
  },
);
