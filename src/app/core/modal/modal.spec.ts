import { TestBed } from '@angular/core/testing';
import { TranslateService, provideTranslateService } from '@ngx-translate/core';
import { PlatformService } from '../platform/platform-service';
import { Modal } from './modal';

describe('Modal', () => {
  function draw(inputs: Record<string, unknown>) {
    TestBed.configureTestingModule({
      providers: [
        provideTranslateService({ lang: 'fr' }),
        { provide: PlatformService, useValue: { getBrandName: () => 'Sandrel' } },
      ],
    });
    TestBed.inject(TranslateService).setTranslation('fr', {
      body: '<p onclick="steal()">Votre <b>{{brand}}</b><script>steal()</script></p>',
    });
    const fixture = TestBed.createComponent(Modal);
    Object.entries(inputs).forEach(([name, value]) => fixture.componentRef.setInput(name, value));
    fixture.detectChanges();
    return fixture.nativeElement as HTMLElement;
  }

  it('shows the body of the brand, without what it might run', () => {
    const popup = draw({ modalContent: 'body' });
    expect(popup.querySelector('.popup-body')?.innerHTML).toBe('<p>Votre <b>Sandrel</b></p>');
    expect(popup.querySelector('.popup-head, .popup-buttons')).toBeNull();
  });

  it('closes every open popup, runs its one button, and leaves what that opens', async () => {
    const dismissed: string[] = [];
    const open = (name: string) => {
      const overlay = document.createElement('div');
      const dismiss = async () => dismissed.push(name);
      document.body.append(Object.assign(overlay, { id: 'modal-controller', dismiss }));
    };
    open('first');
    open('second');
    const other = vi.fn();
    const popup = draw({
      modalBtns: [
        { text: 'Ok', class: 'btn', func: () => open('third') },
        { text: 'Annuler', class: 'btn', func: other },
      ],
    });
    popup.querySelector('button')?.click();
    await vi.waitFor(() => expect(dismissed).toEqual(['second', 'first']));
    expect(other).not.toHaveBeenCalled();
    document.querySelectorAll('#modal-controller').forEach((overlay) => overlay.remove());
  });
});
