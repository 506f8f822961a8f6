// Starts the practice server: npm start for the built client, npm run dev for one that follows its sources.
import { parseArgs } from 'node:util';
import { startPractice } from './startPractice';

const { values } = parseArgs({
  options: {
    dev: { type: 'boolean', default: false },
    port: { type: 'string', default: '8080' },
  },
});

const practice = await startPractice({ port: Number(values.port), isLive: values.dev });
console.log(practice.address);

for (const signal of ['SIGINT', 'SIGTERM'] as const) {
  process.once(signal, () => practice.close());
}
