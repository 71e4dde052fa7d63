// A browser zooms the whole page; its texts have no scale of their own to switch off.
