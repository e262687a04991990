import { type Injector, afterNextRender } from '@angular/core';

/** A row that is decided about may leave its list, and the focus with it. Then the next row's menu has it. */
export function goOnInList(injector: Injector): void {
  const row = document.activeElement?.closest('tr');
  const next = row?.nextElementSibling ?? row?.previousElementSibling;
  const goOn = () => {
    if (row?.isConnected) return;
    next?.querySelector<HTMLElement>('quorvane-row-menu button')?.focus({ preventScroll: true });
  };
  afterNextRender({ read: goOn }, { injector });
}
