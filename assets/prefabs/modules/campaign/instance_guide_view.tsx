/*
 * Lays out the guide dialog: the enemy at the left, the list of passes in the middle and ten
 * ranked places at the right, under a row of tabs. The passes reach the view as a prefab for rows,
 * whereas the ten rank items are built in here and handed over as paths.
 */
import { EnemyPicture } from '@/modules/campaign/prefight/EnemyPicture';
import { InstanceGuideView } from '@/modules/campaign/prefight/InstanceGuideView';
import { DialogFrame, Dim, Heading, Note, ScrollArea, TopTabs } from '@/theme';
import pass from './guide_pass_item';
import rank from './guide_rank_item';

/**
 * Fills two rows of five: place 7 stands at x 28 + 2 * 124 = 276 and y 34 - 196 = -162.
 */
const PLACES = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9];

/**
 * The paths in _rankItems repeat the names of the panel, the places and the item's root, so a
 * change to one of these names must be made there too.
 */
export default (
  <node name="instance_guide_view" size="full">
    <InstanceGuideView
      _passPrefab={pass}
      _rankItems={PLACES.map((place) => `panel/rank_${place}/guide_rank_item`)}
    />
    <Dim />
    <DialogFrame name="panel" size={[1220, 570]} title="#1230#" onClose="disposeSelf">
      <EnemyPicture name="enemy" size={[250, 490]} x={-462} y={-14} />
      <TopTabs name="countries" texts={['', '', '']} check="_onCountry" x={-262} y={212} />
      <Heading text="#prefight.guide.pass#" width={260} x={-186} y={156} />
      <ScrollArea name="pass_list" size={[262, 388]} x={-186} y={-62} />
      <Note name="pass_hint" text="#prefight.guide.none#" x={-186} y={-40} active={false} />
      <Heading text="#prefight.guide.rank#" width={610} x={276} y={156} />
      {PLACES.map((place) => (
        <node
          name={`rank_${place}`}
          x={28 + (place % 5) * 124}
          y={34 - Math.floor(place / 5) * 196}
        >
          {rank}
        </node>
      ))}
    </DialogFrame>
  </node>
);
