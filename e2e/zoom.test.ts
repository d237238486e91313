/*
 * Drives a zoomable picture with raw touches, buttons and keys, and reads the outcome from the
 * picture's box alone. `whole` is measured before the first gesture, since scale and finger
 * positions refer to it. The steps build on each other: each starts from the zoom and place that
 * the last one left.
 */
import { expect, test } from '@playwright/test';

test('a picture is enlarged by fingers and by buttons, and moved no further than its edge', async ({
  page,
}) => {
  await page.goto('/?kit=pictures');
  await expect(page.getByText("This picture can't be shown")).toBeVisible();
  const picture = page.getByRole('img', { name: 'A balloon' });
  const whole = (await picture.boundingBox())!;
  const scale = async () => (await picture.boundingBox())!.width / whole.width;
  const start = async () => (await picture.boundingBox())!.x;

  const device = await page.context().newCDPSession(page);
  /** One gesture along the picture's middle: where the fingers are at each step. Its time is told, not taken. */
  let time = Date.now() / 1000;
  // The empty step added at the end lifts all fingers and becomes the touchEnd.
  const touch = async (...steps: number[][]) => {
    for (const [index, fingers] of [...steps, []].entries()) {
      time += 0.03;
      await device.send('Input.dispatchTouchEvent', {
        type: index === 0 ? 'touchStart' : fingers.length ? 'touchMove' : 'touchEnd',
        touchPoints: fingers.map((x, id) => ({ id, x: whole.x + x, y: whole.y + whole.height / 2 })),
        timestamp: time,
      });
    }
  };

  // The fingers go from 40 to 120 pixels apart around 100, so the scale is 3. The point at 100
  // then lies 300 into the picture, which puts its left edge at 100 - 300 = -200.
  await touch([80, 120], [60, 140], [40, 160]);
  await expect.poll(scale).toBeCloseTo(3);
  // What was between the fingers is still there.
  expect(await start()).toBeCloseTo(whole.x + 100 - 300, 0);

  // 340 pixels to the right, though only 200 are hidden on the left: the picture has to stop at
  // its edge.
  await touch([20], [60], [200], [360]);
  await expect.poll(start).toBeCloseTo(whole.x, 0);

  // Two taps, 0.03 seconds apart by the told time, count as a double tap and undo the zoom.
  await touch([100]);
  await touch([100]);
  await expect.poll(scale).toBeCloseTo(1);

  await page.getByRole('button', { name: 'Zoom in' }).press('Enter');
  await expect.poll(scale).toBeCloseTo(2);
  const middle = await start();
  await page.keyboard.press('ArrowRight');
  await expect.poll(start).toBeLessThan(middle);
  await page.getByRole('button', { name: 'Zoom out' }).click();
  await expect.poll(() => picture.boundingBox()).toEqual(whole);
});
