import { tour } from '@test/tour/Stop';

export default tour(
  { tab: 'MOUDLE_CROP_WORLD' },
  {
    see: 'CROPS_NOTICE_VIEW',
    from: 'MOUDLE_CROP_WORLD',
    tap: ['crop_world_item', 'declarationNode/btn'],
  },
  { see: 'CROPS_CREATE_VIEW' },
);
