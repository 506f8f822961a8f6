import { tour } from '@test/tour/Stop';

export default tour(
  { tab: 'MOUDLE_ETCH_INLAY' },
  { tab: 'MOUDLE_ETCH_UPGRADE' },
  { tab: 'MOUDLE_ETCH_BAG' },
  { tab: 'MOUDLE_ETCH_CARAVAN' },
);
