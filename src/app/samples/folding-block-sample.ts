/*
 * Shows two folding blocks, one driven by signals and one left to its own defaults. The first
 * starts open and not done; its button marks it done and folds it, and the two-way binding lets
 * the block itself write `isOpen` too.
 */
import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { FoldingBlock } from '@app/ui/folding-block/folding-block';

@Component({
  selector: 'quorvane-folding-block-sample',
  imports: [FoldingBlock],
  template: `
    <h2>Folding blocks</h2>
    <quorvane-folding-block
      heading="Mon/ma conjoint(e)"
      person="Sophie GIRARD"
      [done]="isDone()"
      [(open)]="isOpen"
    >
      <p>Un bloc confirmé se ferme.</p>
      <button type="button" class="btn btn-primary" (click)="confirm()">J'ai vérifié</button>
    </quorvane-folding-block>
    <quorvane-folding-block heading="Quand serai-je remboursé ?">
      Sous 48 heures.
    </quorvane-folding-block>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class FoldingBlockSample {
  protected readonly isOpen = signal(true);
  protected readonly isDone = signal(false);

  protected confirm(): void {
    // Nothing here sets this back to false, so the block stays done even if it is opened again.
    this.isDone.set(true);
    this.isOpen.set(false);
  }
}
