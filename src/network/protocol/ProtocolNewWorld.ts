// All messages of the new world.
export * from './ProtocolNewWorldLands';
export * from './ProtocolNewWorldLegion';
export * from './ProtocolNewWorldMap';
export * from './ProtocolNewWorldWar';
