export { default as MenuDrawer } from '@mui/material/Drawer';
