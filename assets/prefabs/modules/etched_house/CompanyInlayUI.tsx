/*
 * Builds the page on which stamps are set into the three beds of a piece of equipment. Equipment
 * and stamps are offered on shelves at either side, with the beds and the work button between
 * them. CompanyInlayView gets a prefab for each sort of entry, the path of the stamp list's
 * content, and the beds' names.
 */
import { onPage } from '@/core/common/onPage';
import { Picture, Sprite } from '@/engine';
import { AnvilPlace } from '@/modules/equipment/com/SmithyPage';
import { CompanyInlayView } from '@/modules/etched_house/CompanyInlayView';
import { EtchedPage, Shelf } from '@/modules/etched_house/EtchedPage';
import { BEDS, WINDOW } from '@/modules/etched_house/housePlaces';
import { StampSlot } from '@/modules/etched_house/StampSlot';
import { GoldButton, GreenButton, Part, Title, Value } from '@/theme';
import equipItem from '../general/equipment/GeneralEquipItem';
import stampItem from './company_stamp_item';

/**
 * The index ties a kind to its node name, its bed picture and its column, with index 1 at
 * WINDOW.x. Reordering the kinds therefore moves the beds and renames their nodes.
 */
const KINDS = ['attack', 'defence', 'soldiers'];

/** A bed in the table for stamps of one kind. */
const Bed = ({ index }: { index: number }) => (
  <node
    name={`nodeAttr${index}`}
    size={[BEDS.size, BEDS.size]}
    {...onPage(WINDOW.x + (index - 1) * BEDS.across, BEDS.y)}
  >
    <StampSlot />
    <node name="spSelected" size={[BEDS.size * 1.7, BEDS.size * 1.7]} active={false}>
      <Picture sizing="custom" path="ui/scenes/smithy/glow" />
    </node>
    <node size="full">
      <Picture sizing="custom" path={`ui/scenes/etched_house/bed/${KINDS[index]}`} />
    </node>
    <node name="spIcon" size={[84, 84]}>
      <Sprite sizing="custom" />
    </node>
    <Part part="ui/kit/arrow" name="jt" size={[26, 26]} angle={-90} y={72} active={false} />
    <Value name="lbAttr" size={22} outline={4} y={-BEDS.size / 2 - 16} />
  </node>
);

/**
 * The first part of _listNode is the name of the second shelf, so the two must change together.
 * The buttons btnBrand and btnUnbrand share one place and size; btnUnbrand starts inactive, so
 * only one is offered at first.
 */
export default (
  <EtchedPage name="CompanyInlayUI">
    <CompanyInlayView
      _itemPrefab={stampItem}
      _equipPrefab={equipItem}
      _listNode="stamps/list/view/content"
      _slots={KINDS.map((_, index) => `nodeAttr${index}`)}
    />
    <AnvilPlace />
    <Part part="ui/kit/tooltip" name="name" size={[62, 250]} {...onPage(372, 262)} active={false}>
      <Title name="value" size={34} lineHeight={40} />
    </Part>
    {KINDS.map((_, index) => (
      <Bed index={index} />
    ))}
    <GoldButton
      name="btnBrand"
      text="#etched.brand#"
      size={[236, 64]}
      click="onBrand"
      {...onPage(640, 664)}
    />
    <GreenButton
      name="btnUnbrand"
      text="#etched.unbrand#"
      size={[236, 64]}
      click="onUnbrand"
      {...onPage(640, 664)}
      active={false}
    />
    <Shelf name="equipment" title="#5519#" hint="#etched.noEquipment#" {...onPage(157, 416)} />
    <Shelf name="stamps" title="#smithy.stamps#" hint="#etched.noStamps#" {...onPage(1123, 416)} />
  </EtchedPage>
);
