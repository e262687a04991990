import { Injector, runInInjectionContext, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { from } from 'rxjs';
import { ErrorService } from '../popup/error-service';
import { LoaderService } from '../popup/loader-service';
import { screenLoad } from './screen-load';

type Result = { success: true; data: string } | { success: false; data: unknown };

describe('loading what a screen shows', () => {
  const told: unknown[] = [];
  const question = signal<string | undefined>(undefined);
  let calls: { asked: string; answer: (result: Result) => void }[];

  const load = () => {
    calls = [];
    told.length = 0;
    TestBed.configureTestingModule({
      providers: [
        {
          provide: LoaderService,
          useValue: { during: (work: () => Promise<unknown>) => from(work()) },
        },
        {
          provide: ErrorService,
          useValue: { isDone: (result: Result) => result.success || told.push(result.data) },
        },
      ],
    });
    return runInInjectionContext(TestBed.inject(Injector), () =>
      screenLoad(
        question,
        (asked) => new Promise<Result>((answer) => calls.push({ asked, answer })),
      ),
    );
  };
  const settle = async () => {
    TestBed.tick();
    await Promise.resolve();
    await Promise.resolve();
    await Promise.resolve();
  };

  it('keeps the newest answer alone, tells a failure once, and asks again', async () => {
    const screen = load();
    await settle();
    expect(calls).toHaveLength(0);

    question.set('2025');
    await settle();
    question.set('2026');
    await settle();
    calls[1].answer({ success: true, data: 'new' });
    calls[0].answer({ success: true, data: 'old' });
    await settle();
    expect([screen.answer(), screen.state()]).toEqual(['new', 'done']);

    screen.again();
    await settle();
    expect([screen.answer(), screen.state()]).toEqual(['new', 'loading']);
    calls[2].answer({ success: false, data: 'no line' });
    await settle();
    expect([screen.answer(), screen.state(), told]).toEqual([undefined, 'failed', ['no line']]);
    expect(calls.map(({ asked }) => asked)).toEqual(['2025', '2026', '2026']);
  });
});
