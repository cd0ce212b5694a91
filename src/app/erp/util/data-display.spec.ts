/*
 * Checks the display helpers on small literals: which of two names wins, how a list of ids becomes
 * role names, and that random texts differ and stay below the clock.
 */
import * as display from './data-display';

describe('names', () => {
  it('prefers the label of an account', () => {
    expect(display.getStmtNameByLabel({ name: 'R&D', labelName: 'Research' })).toBe('Research');
    expect(display.getStmtNameByLabel({ name: 'R&D', labelName: '' })).toBe('R&D');
  });

  it('names roles in the order of their ids, without the one of all users', () => {
    const roles = [
      { roleId: 1, name: 'Sales', purview: 10 },
      { roleId: 2, name: 'User', purview: 20 },
      { roleId: 3, name: 'Store', purview: 10 },
    ];
    // Role 2 drops out for its purview and 9 matches no role, which leaves 3 and then 1.
    expect(display.getRoleListName('3,2,9,1', roles)).toBe('Store,Sales');
    expect(display.getRoleListName('3,1', [])).toBe('');
  });

  it('draws another random number each time', () => {
    const drawn = Array.from({ length: 20 }, display.getRandom);
    expect(new Set(drawn).size).toBe(20);
    expect(drawn.every((text) => /^\d+$/.test(text) && Number(text) < Date.now())).toBe(true);
  });
});
