// Browsers zoom the whole page. They have no separate font scaling to turn off.
