/*
 * Both checks hand one function to the browser, so it can use the DOM and its own variables but
 * nothing from this module, and returns plain strings. The first collects a box for each visible
 * line of text, holds it against the elements around it, then compares the boxes with each other.
 * The second measures only the document numbers inside each text.
 */
import type { Locator } from 'playwright-core';

/** Names the texts of a screen that are cut off or that lie on another one. */
export function findUnreadable(screen: Locator): Promise<string[]> {
  return screen.evaluate((element) => {
    const faults = new Set<string>();
    const shown: { text: string; box: DOMRect }[] = [];
    const selects = [...element.querySelectorAll('ion-select')];
    // A tree walker doesn't enter shadow trees, so those of the selects are walked as roots of
    // their own.
    for (const root of [element, ...selects.map(({ shadowRoot }) => shadowRoot!)]) {
      const texts = document.createTreeWalker(root, NodeFilter.SHOW_TEXT);
      while (texts.nextNode()) {
        const text = texts.currentNode.textContent!.trim();
        const parent = texts.currentNode.parentElement!;
        if (!text || !parent.checkVisibility({ opacityProperty: true })) continue;
        const range = document.createRange();
        range.selectNodeContents(texts.currentNode);
        // A wrapped text has one rectangle per line. A line from 100 to 120 is tested as 105 to
        // 115.
        for (const { x, y, width, height } of range.getClientRects()) {
          // The middle of the line, since the boxes of two lines may touch.
          const box = new DOMRect(x, y + height / 4, width, height / 2);
          let isScrolledAway = false;
          let around: Element | null = parent;
          while (around && !isScrolledAway) {
            const { overflowX, overflowY } = getComputedStyle(around);
            const edge = around.getBoundingClientRect();
            const isBeside = box.left < edge.left - 1 || box.right > edge.right + 1;
            const isBelow = box.top < edge.top - 1 || box.bottom > edge.bottom + 1;
            // What lies above or below an area that scrolls can still be reached, so it is neither
            // cut off nor compared with other texts.
            isScrolledAway = isBelow && overflowY === 'auto';
            const isCut =
              (isBeside && overflowX !== 'visible') || (isBelow && overflowY === 'hidden');
            if (isCut && !isScrolledAway) faults.add(`"${text}" is cut off`);
            const { host } = around.getRootNode() as ShadowRoot;
            // Climbs through slots and out of shadow trees to their hosts. The document has no
            // host, which ends the loop.
            around = around.assignedSlot ?? around.parentElement ?? host ?? null;
          }
          if (!isScrolledAway) shown.push({ text, box });
        }
      }
    }
    for (const input of element.querySelectorAll('input')) {
      const text = input.value || input.type;
      if (input.scrollWidth > input.clientWidth + 1) faults.add(`"${text}" is cut off`);
    }
    for (const [index, { text, box }] of shown.entries()) {
      for (const other of shown.slice(index + 1)) {
        // Negative when the boxes lie apart: 10 to 50 and 45 to 90 share 5, but 10 to 40 and 45 to
        // 90 give -5.
        const width = Math.min(box.right, other.box.right) - Math.max(box.left, other.box.left);
        const height = Math.min(box.bottom, other.box.bottom) - Math.max(box.top, other.box.top);
        if (width > 1 && height > 1) faults.add(`"${text}" lies on "${other.text}"`);
      }
    }
    return [...faults];
  });
}

/** Names the document numbers of a screen that begin in one line and end in the next. */
export function findBrokenNumbers(screen: Locator): Promise<string[]> {
  return screen.evaluate((element) => {
    const broken: string[] = [];
    const texts = document.createTreeWalker(element, NodeFilter.SHOW_TEXT);
    while (texts.nextNode()) {
      const text = texts.currentNode;
      for (const { 0: number, index } of text.textContent!.matchAll(/[A-Z]{2}-\d{6}/g)) {
        const range = document.createRange();
        range.setStart(text, index);
        range.setEnd(text, index + number.length);
        // A range has a rectangle for each line it touches, so a second one means a break within
        // the number.
        if (range.getClientRects().length > 1) broken.push(number);
      }
    }
    return broken;
  });
}
