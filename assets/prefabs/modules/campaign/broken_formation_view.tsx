import board from './pre_fight_formation_ui';

/** The fronts of the eight troops are fought from the same board. */
export default board;
