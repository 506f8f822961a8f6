// Prints how fast the client is, each line with its reference value.
const names = process.argv.slice(2);
const benches = [
  'network',
  'engine',
  'login',
  'city',
  'battle',
  'knightTower',
  'hunting',
  'lists',
  'screens',
  'memory',
  'generals',
  'smithy',
  'corps',
  'countryWar',
  'newWorld',
].filter((name) => names.length === 0 || names.includes(name));

for (const name of benches) {
  const { bench }: { bench: () => Promise<string[]> } = await import(`./${name}.ts`);
  console.log(`\n${name}`);
  for (const line of await bench()) {
    console.log(`  ${line}`);
  }
}
process.exit();

export {};
