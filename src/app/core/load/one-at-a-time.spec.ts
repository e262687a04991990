import { oneAtATime } from './one-at-a-time';

it('starts work again only when it has ended, also with a failure', async () => {
  const work = vi.fn().mockRejectedValueOnce(new Error('refused')).mockResolvedValue(undefined);
  const press = oneAtATime(work);
  const first = press();
  await press();
  expect(work).toHaveBeenCalledOnce();
  await expect(first).rejects.toThrow('refused');
  await press();
  expect(work).toHaveBeenCalledTimes(2);
});
