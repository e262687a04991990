import { readRecords } from './read-records';

const read = (record: { day?: string } | null) => record!.day!.slice(0, 4);

it('leaves out what cannot be read, unless nothing can', () => {
  expect(readRecords([null, { day: '2024-03-05' }, {}], read)).toEqual(['2024']);
  expect(readRecords([], read)).toEqual([]);
  expect(() => readRecords([null, {}], read)).toThrow();
});
