import { Button, Layout, Picture } from '@/engine';

const STAMP = 57.6;

/** The stamps on an item, by their pictures; a slot without one leaves no gap. */
export const stampRow = (pictures: readonly string[]) => (
  <node name="stamps" size={[60, 60]}>
    <Layout type="horizontal" fits spacingX={13} />
    {pictures.map(
      (picture, slot) =>
        picture !== '' && (
          <node name={`sub_${slot}`} size={[STAMP, STAMP]}>
            <Picture sizing="custom" path={picture} />
          </node>
        ),
    )}
  </node>
);

/** Leads from the attributes that refining has given an item to where it is refined. */
export const refineShortcut = (
  <node name="refine" size={[44, 45]}>
    <Picture sizing="custom" path="ui/warehouse/ui_c_273_1" />
    <Button />
  </node>
);
